#pragma once
#include "engine/core/Life.h"
#include "engine/core/Log.h"

#include <algorithm>
#include <functional>
#include <memory>
#include <typeinfo>
#include <vector>

namespace engine {

template <class... A>
class Flow;

// An event of the game is a type of its own: struct Pause : Signal<bool> {};
// Fire runs the listeners at once, in the order in which they subscribed; the set called is the one at its start, less
// owners gone since. Listeners may fire, listen, unlisten and destroy anything meanwhile, the signal too, and one that
// throws is logged and stops nobody. Who may only listen gets it as const.
template <class... A>
class Signal : public Trackable {
public:
    using Listener = Callback<A...>;

    Signal() = default;
    Signal(Signal&&) = default;
    Signal& operator=(Signal&&) = default;
    Signal(const Signal&) : Trackable() {}  // a copy starts without listeners
    Signal& operator=(const Signal&) { return *this; }
    virtual ~Signal() = default;

    // The same method of the same owner again changes nothing.
    Handle Listen(Listener listener) const { return Add(std::move(listener), false); }
    template <class O, class L>
    Handle Listen(O* owner, L listener) const {
        return Add(Listener(owner, std::move(listener)), false);
    }
    template <class O, class L>
    Handle ListenFirst(O* owner, L listener) const {
        return Add(Listener(owner, std::move(listener)), true);
    }

    template <class O, class M>
    void Unlisten(O* owner, M method) const {
        Unlisten(Listener(owner, method));
    }
    void Unlisten(const Listener& listener) const {
        if (!Remove([&](const Entry& entry) { return entry.listener == listener; })) Complain("had no such listener: ");
    }
    void Unlisten(const Trackable* owner) const {  // with all that it has here
        Remove([&](const Entry& entry) { return entry.listener.BelongsTo(*owner); });
    }
    void Clear() {
        Remove([](const Entry&) { return true; });
    }

    // Values are copied for the whole firing: a listener may change or destroy what they were taken from.
    void Fire(A... arguments) {
        Each([&](const Listener& listener, const char* name) {
            try {
                Call(listener, arguments...);
            } catch (...) {
                ReportException(name, std::current_exception());
            }
        });
    }
    // The first exception ends it and reaches the caller.
    void FireUnguarded(A... arguments) {
        Each([&](const Listener& listener, const char*) { Call(listener, arguments...); });
    }
    bool HasListeners() const {
        return _listeners && std::any_of(_listeners->entries.begin(), _listeners->entries.end(),
                                         [](auto& entry) { return entry->Held(); });
    }

    // Only a part of what comes: clicks.Skip(1).Where(isOpen).Listen(this, &Door::Knock).
    template <class F>
    Flow<A...> Where(F passes) const {
        return Flow<A...>(*this).Where(std::move(passes));
    }
    template <class F>
    Flow<A...> TakeWhile(F passes) const {
        return Flow<A...>(*this).TakeWhile(std::move(passes));
    }
    Flow<A...> Skip(int count) const { return Flow<A...>(*this).Skip(count); }
    Flow<A...> First() const { return Flow<A...>(*this).First(); }

protected:
    // Calls visit(listener, this signal's name) for each that listens now.
    template <class Visit>
    void Each(Visit visit) const {
        if (!_listeners) return;
        if (_listeners->gone) Remove([](const Entry&) { return false; });
        const std::shared_ptr<Listeners> now = _listeners;  // whatever happens to the signal meanwhile
        const char* name = typeid(*this).name();
        const std::uint64_t start = Entry::Now();
        for (auto& entry : now->entries)
            if (entry->Hears(start))
                visit(entry->listener, name);
            else
                now->gone = true;
    }
    static void Call(const Listener& listener, Passed<A>... arguments) { listener._call->Run(arguments...); }

private:
    struct Entry final : Handle::Bond {
        explicit Entry(Listener l) : listener(std::move(l)) {}
        bool Held() const override { return listener && Bond::Held(); }
        // One that unlistened since the firing began still hears it.
        bool Hears(std::uint64_t start) const { return (!_ended || _ended > start) && listener && !Parted(); }
        static std::uint64_t Now() { return ++moment; }
        Listener listener;
    };
    struct Listeners {
        std::vector<std::shared_ptr<Entry>> entries;
        bool gone = false;  // some are
    };

    // The list that may be changed: a firing that is under way keeps its own.
    Listeners& Own() const {
        if (!_listeners)
            _listeners = std::make_shared<Listeners>();
        else if (_listeners.use_count() > 1)
            _listeners = std::make_shared<Listeners>(*_listeners);
        return *_listeners;
    }
    Handle Add(Listener listener, bool first) const {
        auto& entries = Own().entries;
        if (entries.size() == entries.capacity()) Remove([](const Entry&) { return false; });
        for (auto& entry : entries)
            if (entry->listener == listener && entry->Held()) {
                Complain("listened to twice by the same: ");
                return Handle(entry);
            }
        const auto entry = std::make_shared<Entry>(std::move(listener));
        entries.insert(first ? entries.begin() : entries.end(), entry);
        return Handle(entry);
    }
    // And all that are gone. True when there was such a listener.
    template <class Which>
    bool Remove(Which which) const {
        if (!_listeners) return false;
        bool found = false;
        Listeners& list = Own();
        std::erase_if(list.entries, [&](auto& entry) {
            if (!entry->Held()) return true;
            if (!which(*entry)) return false;
            entry->Cancel();
            return found = true;
        });
        list.gone = false;
        return found;
    }
    void Complain(const char* what) const { LogWarning(what + Readable(typeid(*this).name())); }

    mutable std::shared_ptr<Listeners> _listeners;
};

// What comes from a signal or a value, less what its steps keep back. Each listener goes through steps of its own.
template <class... A>
class Flow {
public:
    using Source = std::function<Handle(Callback<A...>)>;
    explicit Flow(Source source) : _source(std::move(source)) {}
    explicit Flow(const Signal<A...>& signal)
        : _source([&signal](Callback<A...> listener) { return signal.Listen(std::move(listener)); }) {}

    template <class F>
    Flow Where(F passes) const {
        return Then([passes](Passed<A>... a) mutable { return passes(a...) ? Verdict::Pass : Verdict::Drop; });
    }
    template <class F>
    Flow TakeWhile(F passes) const {
        return Then([passes](Passed<A>... a) mutable { return passes(a...) ? Verdict::Pass : Verdict::End; });
    }
    Flow Skip(int count) const {
        return Then([count](Passed<A>...) mutable { return count-- > 0 ? Verdict::Drop : Verdict::Pass; });
    }
    Flow First() const {
        return Then([](Passed<A>...) { return Verdict::Last; });
    }
    Flow OnEnd(std::function<void()> call) const {  // after the last of First or TakeWhile, not when the owner goes
        Flow flow = *this;
        flow._end = std::move(call);
        return flow;
    }

    template <class O, class L>
    Handle Listen(O* owner, L listener) const {
        struct Way {
            std::vector<Step> steps;
            std::function<void()> end;
            Callback<A...> listener;
            Handle handle;
            bool over = false;
        };
        auto way = std::make_shared<Way>(Way{_steps, _end, Callback<A...>(owner, std::move(listener)), {}, false});
        const Handle handle = _source(Callback<A...>(owner, [way](Passed<A>... arguments) {
            if (way->over) return;
            bool passes = true;
            for (auto step = way->steps.begin(); passes && step != way->steps.end(); ++step) {
                const Verdict verdict = (*step)(arguments...);
                passes = verdict == Verdict::Pass || verdict == Verdict::Last;
                way->over |= verdict == Verdict::Last || verdict == Verdict::End;
            }
            const bool over = way->over;  // only this call's: the listener may bring the next
            if (over) way->handle.Cancel();
            if (passes) way->listener(arguments...);
            if (over && way->end) way->end();
        }));
        way->handle = handle;
        if (way->over) handle.Cancel();  // ended by the value that was there already
        return handle;
    }

private:
    enum class Verdict { Pass, Drop, Last, End };
    using Step = std::function<Verdict(Passed<A>...)>;
    Flow Then(Step step) const {
        Flow flow = *this;
        flow._steps.push_back(std::move(step));
        return flow;
    }

    Source _source;
    std::vector<Step> _steps;
    std::function<void()> _end;
};

}  // namespace engine
