/*
 * Pins down the contract of the event bus on a private instance: order of calls, changes to the
 * handler list during a send, duplicates, exceptions and the helper that unregisters in bulk.
 * Handlers made by Handler write their names into calls, and Send empties that list, fires the
 * event and returns the names joined, so each expectation reads as a string such as "ABC". The
 * last test covers the typed reading of boxed arguments.
 */
using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Tests;

public class EventSystemTests : GameTest
{
    enum Key { One = 1, Two }

    readonly EventSystem bus = new();
    readonly List<string> calls = [];

    /// <summary>
    /// Each call makes a new delegate, so a handler that is to be unregistered must be kept in a
    /// variable.
    /// </summary>
    OnEvent Handler(string name, Action? also = null) => (_, _) =>
    {
        calls.Add(name);
        also?.Invoke();
    };

    string Send()
    {
        calls.Clear();
        Assert.True(bus.Send(Key.One));
        return string.Join("", calls);
    }

    [Fact]
    public void Handlers_may_come_and_go_during_a_send()
    {
        OnEvent a = null!, b = null!, c = null!, d = null!;
        Action inA = () => { };
        // The lambda looks up inA when it runs, so assigning inA later changes what A does without
        // registering it again.
        a = Handler("A", () => inA());
        b = Handler("B");
        c = Handler("C");
        d = Handler("D");
        Assert.False(bus.Send(Key.One));
        foreach (var handler in new[] { a, b, c })
            Assert.True(bus.Register(Key.One, handler));
        Assert.Equal("ABC", Send());

        inA = () => bus.Register(Key.One, d);
        // D is added while A runs and is still called in the same send.
        Assert.Equal("ABCD", Send());
        inA = () => bus.UnRegister(Key.One, b);
        // B is removed before its turn and is skipped at once.
        Assert.Equal("ACD", Send());

        // A page that closes takes itself and its neighbour away.
        inA = () =>
        {
            bus.UnRegister(Key.One, a);
            bus.UnRegister(Key.One, c);
        };
        // Two entries vanish while the first is running, yet D is neither missed nor called twice.
        Assert.Equal("AD", Send());
        Assert.Equal("D", Send());
        bus.UnRegister(Key.One, d);
        // Send still returns true after the last handler has gone, whereas it returned false
        // above, before anything was registered for the key.
        Assert.Equal("", Send());
    }

    [Fact]
    public void The_same_handler_is_refused_twice()
    {
        Assert.True(bus.Register(Key.One, Count));
        // The number and the enumeration member name the same event, since 1 is the value of One.
        // Count becomes a delegate anew at each call, so the refusal rests on delegate equality,
        // not on one shared reference.
        Assert.False(bus.Register((int)Key.One, Count));
        ExpectLog("Already Register Same Event:1");
        Assert.False(bus.Register(Key.One, Count));
        ExpectLog("Already Register Same Event:One");
        Assert.Equal("x", Send());
    }

    void Count(int key, params object[] param) => calls.Add("x");

    [Fact]
    public void An_exception_reaches_the_sender_and_the_next_send_calls_all()
    {
        var isBroken = true;
        bus.Register(Key.One, Handler("A", () => { if (isBroken) throw new InvalidOperationException(); }));
        bus.Register(Key.One, Handler("B"));
        Assert.Throws<InvalidOperationException>(() => bus.Send(Key.One));
        Assert.Equal(["A"], calls);
        isBroken = false;
        Assert.Equal("AB", Send());
    }

    [Fact]
    public void A_helper_drops_only_what_it_registered_itself()
    {
        var (own, shared) = (Handler("own"), Handler("shared"));
        bus.Register(Key.One, shared);
        var helper = new EventRegisterHelper(bus);
        helper.Register(Key.One, own);
        // The bus refuses this one because it is already there, so the helper does not count it as
        // its own and Reset leaves it registered.
        helper.Register(Key.One, shared);
        ExpectLog("Already Register");
        Assert.Equal("sharedown", Send());
        helper.Reset();
        Assert.Equal("shared", Send());
    }

    [Fact]
    public void Arguments_are_read_whatever_number_was_boxed()
    {
        object[] args = [2, 5_000_000_000L, 2.9f, Key.Two, "Two", true, "7"];
        Assert.Equal((2L, 2f, Key.Two, "2"), (args.Long(0), args.Float(0), args.Enum<Key>(0), args.Text(0)));
        Assert.Equal((5_000_000_000L, 2, 2, 7), (args.Long(1), args.Int(2), args.Int(3), args.Int(6)));
        Assert.Equal((Key.Two, Key.Two, "Two", "2.9"), (args.Enum<Key>(3), args.Enum<Key>(4), args.Text(3), args.Text(2)));
        Assert.Equal((true, 2L, 1, "7"), (args.Get<bool>(5), args.Get<long>(0), args.Int(5), args.Get<string>(6)));
        // Fractions are cut off, 2.9 giving 2, and a long too big for an int is held at
        // int.MaxValue instead of wrapping.
        Assert.Equal((2, Key.Two, int.MaxValue), (args.Get<int>(2), args.Get<Key>(0), args.Int(1)));
    }
}
