#include "game/loot/areas/InteractionManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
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

engine::SceneObject& MarkerRoot(const InteractionObjectComponent& component) {
    return component.MarkerPosition ? component.MarkerPosition->Object() : component.Object();
}
// "KeyCard/2,Key": without a number it is one.
std::vector<items::ItemForAdd> ItemsOf(const std::string& list) {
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

InteractionTrade InteractionTrade::Of(const EventsByRules& step) {
    std::vector<items::ItemForAdd> have = ItemsOf(step.Have), items = ItemsOf(step.Event);
    if (!have.empty() && !items.empty()) return {std::move(have), std::move(items)};
    std::vector<items::ItemForAdd>& all = have.empty() ? items : have;
    return step.Rule == InteractionRules::Take ? InteractionTrade{std::move(all), {}}
                                               : InteractionTrade{{}, std::move(all)};
}

InteractionManager::InteractionManager(InteractionManagerNeeds needs) : InteractionManagerNeeds(needs) {
    _signal.Listen(this, &InteractionManager::OnSignalFromComponent);
}

// --- They come and go ---

void InteractionManager::OnSignalFromComponent(InteractionObjectComponent& component, InteractionAction action) {
    if (action == InteractionAction::IDestroyed) return Forget(component);
    if (_model.Get(component.Uid).Events.empty()) return;
    if (action == InteractionAction::CameToArea) return OnEnterArea(component);
    component.Step = 0;
    if (std::ranges::find(_myComponents, &component) == _myComponents.end()) _myComponents.emplace_back(&component);
}
void InteractionManager::Forget(InteractionObjectComponent& component) {
    std::erase_if(_myComponents, [&](const auto& each) { return !each || each == &component; });
}

// The first step tells how many there are.
void InteractionManager::NextStep() {
    InteractionObjectComponent& component = *_currentObject;
    if (++component.Step < _model.Get(component.Uid).Events.front().Repeat) return;
    _markers.Delete(MarkerRoot(component));
    Forget(component);
    component.Destroy();
}
void InteractionManager::Tell(const std::string& key) {
    if (!key.empty()) _statisticsAdd.Fire(key, 1);
    NextStep();
}

// --- Areas ---

void InteractionManager::OnEnterArea(InteractionObjectComponent& component) {
    const EventsByRules& first = _model.Get(component.Uid).Events.front();
    const bool isBorn = std::ranges::find(_myComponents, &component) != _myComponents.end();
    if (first.Rule != InteractionRules::EnterArea || !isBorn) return;
    _currentObject = &component;
    Tell(first.Event);
}

// --- Markers ---

void InteractionManager::Tick() {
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
    _markers.Delete(root);
    if (isOrdinary)
        _markers.Add(settings, false, 0);
    else
        _markers.AddDot(settings, false, 0, false);
}

const EventsByRules* InteractionManager::GetCurrentEvent() const {
    if (!_currentObject) return nullptr;
    const std::vector<EventsByRules>& steps = _model.Get(_currentObject->Uid).Events;
    const auto step = static_cast<std::size_t>(_currentObject->Step);
    return step < steps.size() ? &steps[step] : nullptr;
}

void InteractionManager::OnMarkerClick(InteractionObjectComponent& component) {
    _currentObject = &component;
    const EventsByRules* step = GetCurrentEvent();
    if (!step) return;
    const auto open = [this](auto window) { _opening ? _opening->Run({this, window}) : window(); };
    switch (step->Rule) {
        case InteractionRules::Take:
        case InteractionRules::Give: {
            const InteractionTrade trade = InteractionTrade::Of(*step);
            const std::string panel = trade.Wanted.empty() || trade.Offered.empty() ? "ItemGiver" : "Exchange";
            return open([this, panel] { _windows.Window<items::BackpackManager, std::string>().Fire(panel); });
        }
        case InteractionRules::EnterArea:
        case InteractionRules::JustEvent:
            return Tell(step->Event);
        case InteractionRules::PopUp:
            return _alertsShow.Fire(step->Event);
        case InteractionRules::LongUnlock:
            _statisticsAdd.Fire("open." + step->Event, 1);
            return open([this, lock = step->Event] {
                LongUnlockManager::LockUid = lock;
                _windows.Window<items::SectionedBackpackManager, std::string>().Fire(LongUnlockManager::UID);
            });
        default:
            return;
    }
}

void InteractionManager::FinishTrade(const InteractionTrade& trade) {
    const std::string uid = _currentObject->Uid;
    if (!trade.Wanted.empty()) _statisticsAdd.Fire("Take." + uid, 1);
    if (!trade.Offered.empty()) _statisticsAdd.Fire("Give." + uid, 1);
    NextStep();
}

}  // namespace loot

SERVICE(loot::InteractionManager)
