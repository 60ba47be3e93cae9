using Quillmar.Engine;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>While the player has a ticket, its picture takes the place of the film on a button: that is what a tap will cost.</summary>
sealed class TicketMark : SceneComponent
{
    const string Film = "(ad)", Ticket = "(ticket)";

    protected override void OnLateFrame()
    {
        if (WorldInfoMgr.data != null && Object.GetBelow<Label>() is { } words)
            words.Text = PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.AdTicket) > 0 ? words.Text.Replace(Film, Ticket) : words.Text.Replace(Ticket, Film);
    }
}
