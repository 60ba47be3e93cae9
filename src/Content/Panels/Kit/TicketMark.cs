using System.Collections.Generic;
using Quillmar.Engine;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>While the player has a ticket, its picture takes the place of the film on a button: that is what a tap will cost.</summary>
sealed class TicketMark : SceneComponent
{
    const string Film = "(ad)", Ticket = "(ticket)";

    /// <summary>Two pictures in one place; none where the film stands in the words.</summary>
    [Authored] public SceneObject? FilmPicture, TicketPicture;

    List<Label> words = [];

    protected override void OnCreated() => words = FilmPicture == null ? Object.GetAllBelow<Label>(includeInactive: true) : [];

    protected override void OnLateFrame()
    {
        if (WorldInfoMgr.data == null)
            return;
        var hasTicket = PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.AdTicket) > 0;
        FilmPicture?.SetActive(!hasTicket);
        TicketPicture?.SetActive(hasTicket);
        foreach (var word in words)
            word.Text = hasTicket ? word.Text.Replace(Film, Ticket) : word.Text.Replace(Ticket, Film);
    }
}
