namespace Quillmar.Game;

/// <summary>A building's manager, who strolls beside it.</summary>
public class EmpManagerCtrller : RoleWorkerCtrller;
