/*
 * Leads a touched object from its signal to its next step. A birth puts the component into
 * _myComponents and asks for a marker, which Tick sets. An entry or a tap makes it _currentObject,
 * and the rule of its current row decides whether an event is told, an alert shown or a window
 * opened. Trades come back through FinishTrade, and NextStep then moves the object on. What
 * refills keeps its used steps in the saved _uses; other objects are destroyed once spent.
 */
#include "game/loot/areas/InteractionManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/MoveSignals.h"
#include "game/actions/body/Movement.h"
#include "game/app/startup/Opening.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/items/backpack/SectionedBackpackManager.h"
#include "game/loot/areas/InteractionObjectComponent.h"
#include "game/loot/areas/InteractionObjectsModel.h"
#include "game/loot/areas/InteractionSignals.h"
#include "game/loot/locks/LongUnlockManager.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace loot {
namespace {

// Mark and NextStep both find the marker by this object, so setting and deleting have to go
// through here.
engine::SceneObject& MarkerRoot(const InteractionObjectComponent& component) {
    return component.MarkerPosition ? component.MarkerPosition->Object() : component.Object();
}
// "KeyCard/2,Key": without a number it is one.
std::vector<items::ItemForAdd> ItemsOf(const std::string& list) {
    // The example gives KeyCard with 2 and Key with 1. Entries without a name, or with a quantity
    // of zero or less, are dropped.
    std::vector<items::ItemForAdd> items;
    for (const std::string& entry : engine::Split(list, ",")) {
        const std::size_t slash = entry.find('/');
        items::ItemForAdd item{.Uid = entry.substr(0, slash), .Quantity = 1};
        if (slash != std::string::npos) engine::Parse(entry.substr(slash + 1), item.Quantity);
        if (!item.Uid.empty() && item.Quantity > 0) items.push_back(std::move(item));
    }
    return items;
}

}  // namespace

// With both lists filled it is an exchange: Have is wanted, Event is offered. With only one
// filled, whichever it is, the rule picks the side: "Key/2" is wanted under Take and offered under
// any other rule.
InteractionTrade InteractionTrade::Of(const EventsByRules& step) {
    std::vector<items::ItemForAdd> have = ItemsOf(step.Have), items = ItemsOf(step.Event);
    if (!have.empty() && !items.empty()) return {std::move(have), std::move(items)};
    std::vector<items::ItemForAdd>& all = have.empty() ? items : have;
    return step.Rule == InteractionRules::Take ? InteractionTrade{std::move(all), {}}
                                               : InteractionTrade{{}, std::move(all)};
}

// Multiplies in place, so it belongs on a fresh trade of one step: Key/2 repeated 3 times becomes
// Key/6 with Steps at 3.
void InteractionTrade::Repeat(int times) {
    Steps = times;
    for (auto* all : {&Wanted, &Offered})
        for (items::ItemForAdd& each : *all) each.Quantity *= times;
}

InteractionManager::InteractionManager(InteractionManagerNeeds needs) : InteractionManagerNeeds(needs) {
    _signal.Listen(this, &InteractionManager::OnSignalFromComponent);
}

// --- They come and go ---

void InteractionManager::OnSignalFromComponent(InteractionObjectComponent& component, InteractionAction action) {
    // Comes before the lookup, since forgetting needs no row.
    if (action == InteractionAction::IDestroyed) return Forget(component);
    const InteractionObject& row = _model.Get(component.Uid);
    // An object without steps is never listed. The code below and IsSpent rely on this when they
    // take the front of Events.
    if (row.Events.empty()) return;
    if (action == InteractionAction::CameToArea) return OnEnterArea(component);
    if (action == InteractionAction::IWasTapped) return OnMarkerClick(component);
    // Used steps outlast the component: a half-empty well goes on where it was left, while an
    // object without a saved use starts at 0.
    const InteractionUse* use = engine::FindBy(*_uses, &InteractionUse::Uid, component.Uid);
    component.Step = use ? use->Steps : 0;
    // Refill sends IWasBorn again for listed components while it loops over this very list.
    // Without the check they would be doubled and the growing vector would break that loop.
    if (std::ranges::find(_myComponents, &component) == _myComponents.end()) _myComponents.emplace_back(&component);
    if (row.MarkerDistance > 0 && !IsSpent(component)) CreateMarker(component.Uid, true);
}
void InteractionManager::Forget(InteractionObjectComponent& component) {
    // Empty references are swept out along the way.
    std::erase_if(_myComponents, [&](const auto& each) { return !each || each == &component; });
}

// The first step tells how many there are.
bool InteractionManager::IsSpent(const InteractionObjectComponent& component) const {
    // A fresh object is never spent, so a Repeat of 0 or 1 both mean a single step. With Repeat 3
    // it is spent once Step reaches 3.
    return component.Step > 0 && component.Step >= _model.Get(component.Uid).Events.front().Repeat;
}
void InteractionManager::NextStep(int steps) {
    // Needs a current object; OnEnterArea and Run set it before they get here.
    InteractionObjectComponent& component = *_currentObject;
    component.Step += steps;
    const bool refills = _model.Get(component.Uid).Refill > 0;
    if (refills) {
        InteractionUse& use = engine::FindOrAdd(*_uses, &InteractionUse::Uid, component.Uid);
        // Only the first step sets the time, so refilling counts from there: with Refill 600, a
        // well begun at second 0 and emptied at 500 is full again at 600.
        if (!use.Steps) use.Since = _clock.LocalTicks();
        use.Steps = component.Step;
        _uses.Save();
    }
    if (!IsSpent(component)) return;
    _markers.Delete(MarkerRoot(component));
    // It stays listed, without its marker, so that Refill can find and wake it.
    if (refills) return;
    Forget(component);
    component.Destroy();
}
void InteractionManager::Tell(const std::string& key) {
    // An empty key counts nothing, but the step is still used up.
    if (!key.empty()) _statisticsAdd.Fire(key, 1);
    NextStep();
}

// --- Areas ---

void InteractionManager::OnEnterArea(InteractionObjectComponent& component) {
    // Only the first row is read here: each entry tells its event, however many steps have gone
    // before.
    const EventsByRules& first = _model.Get(component.Uid).Events.front();
    const bool isBorn = std::ranges::find(_myComponents, &component) != _myComponents.end();
    if (first.Rule != InteractionRules::EnterArea || !isBorn) return;
    // Has to be set before Tell, because NextStep works on the current object.
    _currentObject = &component;
    Tell(first.Event);
}

// --- Wells fill again ---

void InteractionManager::Refill() {
    const std::int64_t now = _clock.LocalTicks();
    for (InteractionUse& use : *_uses) {
        // A start that lies in the future would prolong the wait by as much as the clock went
        // back.
        use.Since = std::min(use.Since, now);  // the clock has been set back
        if (!use.Steps || now < use.Since + _model.Get(use.Uid).Refill * engine::Clock::TicksPerSecond) continue;
        // Zeroed before the components are woken, because their rebirth reads Step from here. It
        // also asks for the marker again.
        use.Steps = 0;
        _uses.Save();
        for (const auto& each : _myComponents)
            if (each && each->Uid == use.Uid) OnSignalFromComponent(*each, InteractionAction::IWasBorn);
    }
}

// --- Markers ---

void InteractionManager::Tick() {
    // Goes first, so that markers asked for by a refilled object are set in the same tick.
    Refill();
    // A request waits, tick after tick, until a born component with that uid and a MarkerPosition
    // turns up; the first one found answers it.
    std::erase_if(_markersForChange, [this](const auto& asked) {
        for (const auto& each : _myComponents)
            if (each && each->Uid == asked.first && each->MarkerPosition) {
                Mark(*each, asked.second);
                return true;
            }
        return false;
    });
}
void InteractionManager::Mark(InteractionObjectComponent& component, bool isOrdinary) {
    constexpr float everywhere = 1e7f;
    const InteractionObject& row = _model.Get(component.Uid);
    engine::SceneObject& root = MarkerRoot(component);
    const markers::MarkerSettings settings{
        .Root = &root,
        .LayerPoint = root.GetTransform().Position(),
        .OnClick = {&component, [this, &component] { OnMarkerClick(component); }},
        .Icon = row.Marker.empty() ? "transparent" : "",
        .Distance = isOrdinary ? static_cast<float>(row.MarkerDistance) : everywhere};
    // The root may still carry a marker, for instance when a full one gives way to a dot.
    _markers.Delete(root);
    if (isOrdinary)
        _markers.Add(settings, false, 0);
    else
        _markers.AddDot(settings, false, 0, false);
}

const EventsByRules* InteractionManager::GetCurrentEvent() const {
    if (!_currentObject || IsSpent(*_currentObject)) return nullptr;
    const std::vector<EventsByRules>& steps = _model.Get(_currentObject->Uid).Events;
    // Steps beyond the last row repeat it: with 2 rows, Step 4 still reads index 1.
    return &steps[std::min<std::size_t>(_currentObject->Step, steps.size() - 1)];
}
int InteractionManager::StepsLeft() const {
    const std::vector<EventsByRules>& steps = _model.Get(_currentObject->Uid).Events;
    // Only the last row can stand for several steps. With 2 rows and Repeat 5, Step 0 gives 1 and
    // Step 1 gives 4. The lower bound of 1 covers a Repeat that is not filled in.
    const bool isLast = _currentObject->Step + 1 >= std::ssize(steps);
    return isLast ? std::max(1, steps.front().Repeat - _currentObject->Step) : 1;
}

void InteractionManager::OnMarkerClick(InteractionObjectComponent& component) {
    constexpr float reach = 3.5f;
    engine::Transform& place = MarkerRoot(component).GetTransform();
    // Within reach, the edge included, it runs at once; otherwise the walk is asked for and Run is
    // handed along as its callback.
    if (engine::Distance(place.Position(), _player.Position()) <= reach) return Run(component);
    _autoMove.Fire(&place, reach, 0.2f, {&component, [this, &component] { Run(component); }});
}
void InteractionManager::Run(InteractionObjectComponent& component) {
    // GetCurrentEvent reads this, and so do the windows opened below.
    _currentObject = &component;
    const InteractionObject& row = _model.Get(component.Uid);
    // Reached by what refills: it stays in the scene when spent and can still be tapped.
    if (IsSpent(component)) return _alertsShow.Fire(row.Rests);
    const EventsByRules* step = GetCurrentEvent();
    if (!step) return;
    const bool isLocked = _opening && !row.Refill;  // what refills, such as a well, is never locked
    // The windows' lambdas hold their values by copy, so they do not depend on this call still
    // running.
    const auto open = [&](auto window) { isLocked ? _opening->Run({this, window}) : window(); };
    switch (step->Rule) {
        case InteractionRules::Take:
        case InteractionRules::Give: {
            const InteractionTrade trade = InteractionTrade::Of(*step);
            // Only a trade with both sides filled goes to the exchange window.
            const std::string panel = trade.Wanted.empty() || trade.Offered.empty() ? "ItemGiver" : "Exchange";
            return open([this, panel] { _windows.Window<items::BackpackManager, std::string>().Fire(panel); });
        }
        case InteractionRules::EnterArea:
        case InteractionRules::JustEvent:
            return Tell(step->Event);
        case InteractionRules::PopUp:
            // Uses up no step, so the alert can be read again and again.
            return _alertsShow.Fire(step->Event);
        case InteractionRules::LongUnlock:
            // Counted at the tap, before any lock is opened. The step does not advance here.
            _statisticsAdd.Fire("open." + step->Event, 1);
            return open([this, lock = step->Event] {
                // Set before the window is fired, so that it is in place when the window opens.
                LongUnlockManager::LockUid = lock;
                _windows.Window<items::SectionedBackpackManager, std::string>().Fire(LongUnlockManager::UID);
            });
        // NothingDo and Dialog end here and leave the step as it is.
        default:
            return;
    }
}

// Closes a trade for the current object. Statistics count steps, not items: a trade with Steps at
// 3 adds 3, and an exchange adds to both keys.
void InteractionManager::FinishTrade(const InteractionTrade& trade) {
    const std::string uid = _currentObject->Uid;
    if (!trade.Wanted.empty()) _statisticsAdd.Fire("Take." + uid, trade.Steps);
    if (!trade.Offered.empty()) _statisticsAdd.Fire("Give." + uid, trade.Steps);
    NextStep(trade.Steps);
}

}  // namespace loot

SERVICE(loot::InteractionManager)
