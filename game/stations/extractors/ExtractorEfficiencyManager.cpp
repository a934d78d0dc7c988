#include "game/stations/extractors/ExtractorEfficiencyManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/time/Clock.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/markers/map/MarkerBehaviorSettings.h"
#include "game/player/hud/UIHudStatusBar.h"
#include "game/stations/extractors/ExtractorSettings.h"
#include "game/stations/extractors/Extractors.h"
#include "game/worldmap/map/MapManager.h"

#include <algorithm>
#include <set>

namespace stations {

namespace {

constexpr double Patience = 0.2;  // seconds without a question until the panel goes

const loot::AbstractResComponentMarker* SourceOf(const engine::Collider& collider) {
    const auto* marker = collider.Object().GetAbove<loot::AbstractResComponentMarker>();
    const bool isOne = dynamic_cast<const loot::ResComponentMarker*>(marker) ||
                       dynamic_cast<const loot::FreeResComponentMarker*>(marker);
    return isOne ? marker : nullptr;
}

}  // namespace

void ExtractorEfficiencyManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    if (_view) _view->Show(false);
}
const Extractor* ExtractorEfficiencyManager::Choose(const std::string& extractor) {
    _resourcesAmounts.clear();
    _current = _extractors.Find(extractor);
    if (!_current) engine::LogError("[ExtractorEfficiencyManager] No such extractor: " + extractor);
    return _current;
}

// --- While one is placed ---

void ExtractorEfficiencyManager::Initialize(const std::string& extractor) {
    if (_isViewInitialized || !Choose(extractor) || !_view) return;
    _view->SetStationName(engine::Upper(_localization.Get(extractor, "Name")));
    _view->ClearProducts();
    for (const ExtractorProduct& product : _current->Products) {
        const auto sign = _markers.TryGet("Resource", product.CompatibleResources.front());
        if (!sign) return engine::LogError("[ExtractorEfficiencyManager] No sign for " + product.Item.Uid);
        _view->AddProduct(product.Item.Uid, _items.Get(product.Item)->Icon, sign->Sprite);
    }
    _isViewInitialized = true;
    if (_statusBar) _statusBar->ShowStamina(true);
}
void ExtractorEfficiencyManager::Update(engine::Vector3 position) {
    if (!_current) return;
    for (const ExtractorProduct& product : _current->Products) {
        const auto found = _map.GetMarkers({.ByType = true,
                                            .Types = {"Resource", "FreeResource"},
                                            .ByUid = true,
                                            .Uids = product.CompatibleResources,
                                            .ByRange = true,
                                            .RangeFrom = position,
                                            .RangeMax = _current->Range});
        const int amount = static_cast<int>(found.size());
        _resourcesAmounts[product.Item.Uid] = amount;
        if (_view) _view->SetEfficiency(product.Item.Uid, _settings.Efficiency(amount));
    }
    ShowAll();
}
void ExtractorEfficiencyManager::ShowAll() {
    _shownUntil = _clock.Real() + Patience;
    if (_view) _view->Show(_isViewInitialized);
}
void ExtractorEfficiencyManager::HideAll() {
    if (_view) _view->Show(false);
    if (_isViewInitialized && _statusBar) _statusBar->ShowStamina(false);
    _resourcesAmounts.clear();
    _isViewInitialized = false;
    _current = nullptr;
}
void ExtractorEfficiencyManager::Tick() {
    if (_isViewInitialized && _view && _clock.Real() > _shownUntil) _view->Show(false);
}

// --- Without a preview ---

void ExtractorEfficiencyManager::ForceInitialize(const std::string& extractor, engine::Vector3 position) {
    if (!Choose(extractor)) return;
    std::set<const loot::AbstractResComponentMarker*> around;
    for (const engine::Collider* each :
         _physics.Overlap(engine::Probe::Sphere(position, _current->Range), {.Mask = {"ResOnIsland"}}))
        if (const auto* source = SourceOf(*each)) around.insert(source);
    for (const ExtractorProduct& product : _current->Products)
        _resourcesAmounts[product.Item.Uid] = static_cast<int>(std::ranges::count_if(
            around, [&](const auto* each) { return std::ranges::count(product.CompatibleResources, each->Uid) > 0; }));
}

bool ExtractorEfficiencyManager::HasResources() const {
    return std::ranges::any_of(_resourcesAmounts, [](const auto& each) { return each.second > 0; });
}
int ExtractorEfficiencyManager::ResourcesAmount(const std::string& product) const {
    const auto found = _resourcesAmounts.find(product);
    return found == _resourcesAmounts.end() ? 0 : found->second;
}

}  // namespace stations

SERVICE(stations::ExtractorEfficiencyManager)
