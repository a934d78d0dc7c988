/*
 * Finds at each step which colliders of the joined movers overlap others, and tells the listeners
 * on both. BeginFrame notes where swept entries set out; in Step, Look asks the trees of the
 * spaces for candidates, and Meet filters and tests them. Pairs last from step to step in _pairs,
 * and one that a step doesn't find again has ended. Listeners are called after the search, from
 * the gathered reports, so that what they change can't disturb the trees and the map while these
 * are walked.
 */
#include "engine/physics/Encounters.h"

#include "engine/physics/Body.h"
#include "engine/physics/Character.h"
#include "engine/physics/PhysicsState.h"
#include "engine/scene/Guard.h"

#include <algorithm>

namespace engine::solids {

namespace {

// What falls and rolls comes to rest just off the ground: so near, it touches, and parts only farther off.
constexpr float Near = 0.01f, Apart = 0.02f;

bool Rolls(const Body* body) { return body && !body->Kinematic(); }

// A living collider with another serial than the pair noted is no longer the one that met.
bool StillOn(const Ref<Collider>& collider, unsigned serial) {
    return collider && collider->Serial() == serial && !Gone(*collider);
}

// The centre is kept twice: in the space's own coordinates, for as long as the entry stays there,
// and outside of it, for when the entry has changed spaces. WasIn also marks that there is a start
// at all.
void Remember(Entry& entry, Vector3 center) {
    entry.Was = center, entry.WasOut = entry.In->At.Out(center), entry.WasIn = entry.In;
}

// Goes to the collider's own object first, then to its body's if that is another one, so that no
// listener is called twice. What one throws is reported, and the next still hear.
template <class Call>
void EachListener(Collider& self, const Call& call) {
    SceneObject* body = self.Body() ? &self.Body()->Object() : nullptr;
    for (SceneObject* object : {&self.Object(), body == &self.Object() ? nullptr : body}) {
        if (!object) continue;
        for (ITouch* listener : object->GetAll<ITouch>()) {
            try {
                call(*listener);
            } catch (...) {
                ReportException(PlaceOf(dynamic_cast<Component&>(*listener), "contact"), std::current_exception());
            }
        }
    }
}

}  // namespace

void Encounters::Join(Component& mover) {
    _movers.push_back(&mover);
    TellBelow(mover);
}
void Encounters::Leave(Component& mover) {
    std::erase(_movers, &mover);
    TellBelow(mover);
}

// What was scenery is a body's now, or the other way round.
void Encounters::TellBelow(const Component& mover) {
    ++_spaces.Changes;
    if (const Node* node = _spaces.Find(mover.GetTransform())) _spaces.TellBelow(*node);
}

// Only entries without a start get one here. The others go on from where Look left them at the
// last step, so that no piece of the way is skipped.
void Encounters::BeginFrame() {
    _spaces.Now();
    for (const Component* mover : _movers)
        if (const Body* body = dynamic_cast<const Body*>(mover); body && body->Continuous())
            if (const Node* node = _spaces.Find(mover->GetTransform()))
                EachBelow(*node, [](Entry& entry) {
                    if (!entry.WasIn) Remember(entry, Around(entry.Form).Center);
                });
}

void Encounters::Step() {
    ++_step;
    _spaces.Now();
    for (const Component* mover : _movers)
        if (const Node* node = _spaces.Find(mover->GetTransform())) {
            if (!dynamic_cast<const Character*>(mover))
                EachBelow(*node, [this](Entry& entry) { Look(entry); });
            else
                for (Entry* entry : node->Entries)
                    if (entry->Walks) Look(*entry);
        }

    // The ended pairs stay in the map until the telling is done, as the reports point at them.
    std::vector<std::uint64_t> over;
    for (auto& [key, pair] : _pairs) {
        if (pair.Seen == _step) continue;
        over.push_back(key);
        _reports.push_back({&pair, Change::Ends, 0, {}});
    }
    // What rests or has ended has distance 0 and comes first, in the order found. A swept body
    // that passed things at 1.2 and 0.3 hears of the one at 0.3 first.
    std::stable_sort(_reports.begin(), _reports.end(),
                     [](const Report& a, const Report& b) { return a.Distance < b.Distance; });
    for (std::size_t i = 0; i < _reports.size(); ++i) Tell(_reports[i]);
    _reports.clear();
    for (const std::uint64_t key : over) _pairs.erase(key);
}

void Encounters::Look(Entry& mover) {
    // An entry that lies below two movers is looked at once in a step.
    if (!mover.Leaf || mover.Looked == _step) return;
    mover.Looked = _step;

    const Bounds bounds = Around(mover.Form);
    const Body* body = _spaces.OwnersOf(mover).Body;
    Way way;
    if (body && body->Continuous() && mover.WasIn) {
        const Vector3 was = mover.WasIn == mover.In ? mover.Was : mover.In->At.In(mover.WasOut);
        way = {(bounds.Center - was).Normalized(), Distance(bounds.Center, was)};
    }
    // Must come after the way is worked out, as it overwrites the start.
    Remember(mover, bounds.Center);

    const bool heard = Listens(mover);
    for (const Space* space : _spaces.All()) {
        const bool home = space == mover.In;
        const Pose relative = home ? Pose{} : mover.In->At.SeenFrom(space->At);
        Bounds near = home ? bounds : bounds.Moved(relative.ToMatrix());
        const Way there{relative.Rotation * way.Direction, way.Length};
        // The box goes back to the start of the way: at 5 after moving by 2, it is swept from 3.
        // It grows by Apart on both sides, or known pairs held by that margin wouldn't be found.
        near.Center -= there.Direction * there.Length;
        near.Size += Vector3::One() * (2 * Apart);
        float share = 1;
        space->Tree.Each(BeamOf(near, there, share), [&](const BoundsTree::Leaf& leaf) {
            Meet(mover, heard, *static_cast<Entry*>(leaf.data), relative, there);
        });
    }
}

bool Encounters::Listens(Entry& entry) const {
    const Body* body = _spaces.OwnersOf(entry).Body;
    return entry.Of.Get<ITouch>() || (body && body->Get<ITouch>());
}

void Encounters::Meet(Entry& mover, bool heard, Entry& other, const Pose& relative, const Way& way) {
    const bool trigger = mover.Of.Trigger() || other.Of.Trigger();
    if (&mover == &other || (!trigger && (mover.Walks || other.Walks))) return;
    if (!Layers::MetBy(mover.Of.Object().Layer()).Has(other.Of.Object().Layer())) return;
    if (!heard && !Listens(other)) return;
    const Owners &own = _spaces.OwnersOf(mover), &others = _spaces.OwnersOf(other);
    if ((own.Body && own.Body == others.Body) || (own.Person && own.Person == others.Person)) return;

    // Sorted, so that both sides arrive at one key: serials 12 and 7 give 12 in the upper half and
    // 7 in the lower, whoever moves.
    const auto [low, high] = std::minmax(mover.Serial, other.Serial);
    const std::uint64_t key = std::uint64_t(high) << 32 | low;
    const auto known = _pairs.find(key);
    if (known != _pairs.end() && known->second.Seen == _step) return;  // found from the other side

    const bool rolls = !trigger && (Rolls(own.Body) || Rolls(others.Body));
    // Beginning takes a smaller gap than lasting: at 0.015 no pair begins, but a known one goes
    // on. So a body that trembles on the ground doesn't touch and part at each step.
    const float margin = !rolls ? 0 : known == _pairs.end() ? Near : Apart;
    const Form form = margin > 0 ? Grown(mover.Form, margin) : mover.Form;
    Report report{nullptr, Change::Lasts, 0, {}};
    std::optional<Touch> passed;
    if (way.Length > 0)
        passed = Sweep(form, {relative.Position - way.Direction * way.Length, relative.Rotation}, way, other.Form);
    // If it overlapped at the start already, the sweep says nothing of the end, and the place
    // where it is now decides.
    if (passed && !passed->Inside)
        report.Distance = passed->Distance, report.Point = other.In->At.Out(passed->Point);
    else if (!Overlap(form, relative, other.Form))
        return;

    if (known != _pairs.end()) {
        report.Of = &known->second;
    } else {
        report.What = Change::Begins;
        report.Of = &_pairs.emplace(key, Pair{&mover.Of, &other.Of, mover.Serial, other.Serial, trigger}).first->second;
        if (report.Distance == 0 && !trigger)
            report.Point = other.In->At.Out(Closest(other.Form, relative.Out(Around(mover.Form).Center)));
    }
    report.Of->Seen = _step;
    // Solid pairs that merely last are marked as seen but not reported; so Tell can take whatever
    // isn't a beginning for a parting.
    if (trigger || report.What == Change::Begins) _reports.push_back(report);
}

// Both hear it, as long as both are there.
void Encounters::Tell(const Report& report) const {
    const Pair& pair = *report.Of;
    for (const bool first : {true, false}) {
        // Asked again before the second side, since a listener of the first may have removed
        // either collider.
        if (!StillOn(pair.One, pair.OneSerial) || !StillOn(pair.Other, pair.OtherSerial)) return;
        Collider &self = first ? *pair.One : *pair.Other, &other = first ? *pair.Other : *pair.One;
        EachListener(self, [&](ITouch& listener) {
            if (!pair.Trigger)
                report.What == Change::Begins ? listener.OnTouch(other, report.Point) : listener.OnPart(other);
            else if (report.What == Change::Begins)
                listener.OnEnter(other);
            else if (report.What == Change::Lasts)
                listener.OnStay(other);
            else
                listener.OnLeave(other);
        });
    }
}

}  // namespace engine::solids
