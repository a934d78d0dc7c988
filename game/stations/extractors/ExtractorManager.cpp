#include "game/stations/extractors/ExtractorManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/EMechanic.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/framework/time/TimeProviders.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/ContainersProxy.h"
#include "game/stations/extractors/ExtractorAnimations.h"
#include "game/stations/extractors/ExtractorData.h"
#include "game/stations/extractors/ExtractorEfficiencyManager.h"
#include "game/stations/extractors/ExtractorInstance.h"
#include "game/stations/extractors/ExtractorSettings.h"
#include "game/stations/extractors/UiExtractorComponent.h"
#include "game/stations/model/StationManager.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "game/worldmap/base/BaseBuildingSignals.h"

#include <algorithm>
#include <cmath>

namespace stations {

namespace {

building::NewBuildKey GetBuildKey() {  // of what the player places now
    return world::RecallManager::OnSurface ? *building::ExtendBuildManager::LocationBuildKey
                                           : building::NewBuildKey::Raft_Satellites;
}

}  // namespace

ExtractorManager::ExtractorManager(ExtractorManagerNeeds needs) : ExtractorManagerNeeds(std::move(needs)) {
    _mapLocationUnload.Listen(this, &ExtractorManager::OnLocationUnload);
    _downToSurface.Listen(this, [this](const std::string&, engine::SceneObject&) {
        for (const auto& each : _instances) each->ShowWork();
    });
    _interactWithBuilding.Listen(this, [this](building::IUiBuildingComponent& used) {
        if (used.Type() == building::EBuildingType::Extractor) OpenByUid(used.Uid);
    });
    _openStationInBuilding.Listen(this, &ExtractorManager::OpenByUid);
}
ExtractorManager::~ExtractorManager() = default;

// --- Which there are ---

void ExtractorManager::InitializeExtractor(UiExtractorComponent& component, const building::NewBuildValue& piece) {
    const Extractor* model = _extractors.Find(component.Building());
    if (!model || Find(piece.Unique)) return;
    component.Uid = piece.Unique;
    component.Disposed.Listen(this, [this, uid = piece.Unique] { OnDisposed(uid); });
    Create(piece.Unique, *model, piece.InstanceId, component);
}
void ExtractorManager::InitializeExtractorInBuilding(const std::string& uid, const std::string& extractor,
                                                     engine::Component& building) {
    const Extractor* model = _extractors.Find(extractor);
    if (model && !Find(uid)) Create(uid, *model, building.Object().Id(), building);
}
void ExtractorManager::Create(const std::string& uid, const Extractor& model, int instanceId,
                              engine::Component& piece) {
    ExtractorValue* saved = _data.TryGet(uid);
    const bool isNew = std::ranges::any_of(model.Products, [saved](const ExtractorProduct& each) {
        return !saved || !engine::FindBy(saved->Products, &ExtractorProductValue::Uid, each.Item.Uid);
    });
    const bool isToCount = isNew && !_efficiency.HasResources();  // no preview did
    if (isToCount) _efficiency.ForceInitialize(model.Uid, piece.GetTransform().Position());
    if (!saved) saved = &_data.AddAndSave({.Unique = uid}, GetBuildKey());
    saved->InstanceId = instanceId;
    auto* animation = piece.Object().GetBelow<IExtractorAnimation>(engine::Inactive::Include);
    auto& instance = *_instances.emplace_back(std::make_unique<ExtractorInstance>(model, *saved, animation));
    for (const ExtractorProduct& each : model.Products) {  // also what the table has had only since
        const std::string& product = each.Item.Uid;
        if (instance.GetProduct(product)) continue;
        ExtractorProductValue& added = saved->Products.emplace_back();
        added.Uid = product;
        added.Sources = _efficiency.ResourcesAmount(product);
        Begin(instance, added);
    }
    if (isToCount) _efficiency.HideAll();
    CatchUp(instance);
    _data.Save(*saved);
}

// The piece is removed for good, or away with its raft: which of both shows only when all have done their part.
void ExtractorManager::OnDisposed(const std::string& uid) {
    std::erase_if(_instances, [&](const auto& each) { return each->Uid == uid; });
    _later.In(this, 0, [this, uid] {
        const bool isSaved = std::ranges::any_of(engine::MembersOf<building::NewBuildKey>(), [&](auto key) {
            return std::ranges::count(_pieces.GetAll(key), uid, &building::NewBuildValue::Unique) > 0;
        });
        if (!isSaved && !Find(uid)) _data.Remove(uid);
    });
}
// The extractors of the raft's satellites fly along, the others stay behind.
void ExtractorManager::OnLocationUnload() {
    std::erase_if(_instances, [](const auto& each) { return !engine::Contains(each->Uid, "Satellite"); });
}

ExtractorInstance* ExtractorManager::Find(const std::string& uid) const {
    const auto found = std::ranges::find(_instances, uid, [](const auto& each) { return each->Uid; });
    return found == _instances.end() ? nullptr : found->get();
}
std::vector<ExtractorInstance*> ExtractorManager::GetAll() const {
    std::vector<ExtractorInstance*> all;
    for (const auto& each : _instances) all.push_back(each.get());
    return all;
}

// --- Their work ---

float ExtractorManager::Period(const ExtractorInstance& instance, const ExtractorProductValue& product,
                               int level) const {
    const ExtractorProduct& model = *instance.Model.GetProduct(product.Uid);
    const float speed = static_cast<float>(instance.Model.GetProductionPeriodModifier(product.Uid, level)) / 100;
    const auto sources = static_cast<float>(std::clamp(product.Sources, 1, _settings.MaxSources));
    const float halfHours = engine::Round(model.ProductionPeriod / speed / std::sqrt(sources) * 2);
    return std::max(halfHours, 1.f) * 1800;
}
void ExtractorManager::Renew(const ExtractorInstance& instance, ExtractorProductValue& product) const {
    product.ProductionStartTick = _ticks.GetTick();
    product.ProductionEndTick =
        product.ProductionStartTick + _ticks.ConvertToTick(Period(instance, product, instance.Level()));
}
void ExtractorManager::Begin(const ExtractorInstance& instance, ExtractorProductValue& product) const {
    Renew(instance, product);
    if (product.Sources > 0) instance.SetProducing(product, true);
}
// More than one when the game was folded away.
static int PeriodsOver(const ExtractorProductValue& product, std::int64_t now) {
    const std::int64_t period = std::max<std::int64_t>(product.ProductionEndTick - product.ProductionStartTick, 1);
    const std::int64_t times = (now - product.ProductionEndTick) / period + 1;
    return static_cast<int>(std::min<std::int64_t>(times, 1000));  // more fills any cell
}
void ExtractorManager::CatchUp(ExtractorInstance& instance) {
    const std::int64_t now = _ticks.GetTick();
    for (ExtractorProductValue& product : instance.Products()) {
        if (!product.Producing || now < product.ProductionEndTick) continue;
        instance.Produce(product, PeriodsOver(product, now));
        product.ProductionEndTick = now;  // so the next frame adds one more, and a new period begins
    }
}
void ExtractorManager::Tick() {
    const std::int64_t now = _ticks.GetTick();
    for (const auto& instance : _instances) {
        bool isChanged = false;
        for (ExtractorProductValue& product : instance->Products()) {
            const bool isOver = now >= product.ProductionEndTick;
            const bool isAhead = now < product.ProductionStartTick;  // the clock was set back
            if (!product.Producing || (!isOver && !isAhead) || !instance->Model.GetProduct(product.Uid)) continue;
            if (isOver) instance->Produce(product, PeriodsOver(product, now));
            Renew(*instance, product);
            isChanged = true;
        }
        if (isChanged) _data.Save(instance->Saved);
    }
}

// --- The player ---

void ExtractorManager::OpenByUid(const std::string& uid) {
    ExtractorInstance* instance = Find(uid);
    if (!instance) return;  // a station, perhaps
    if (app::BlockMechanicsService::IsBlocked(app::EMechanic::StationInteraction))
        return _alertsShow.Fire("After.Tutorial");
    _current = instance;
    const auto& products = instance->Products();
    _analytics.SendOpenExtractor(engine::ToText(GetBuildKey()), instance->Name(), instance->Level(),
                                 products.empty() ? -1 : products[0].GetAll(),
                                 products.size() > 1 ? products[1].GetAll() : -1);
    _transitions.Backpack.Fire("Extractor");
}

void ExtractorManager::UnlockCell(ExtractorInstance& instance, EProductionCellType type, const std::string& product) {
    ExtractorProductValue* dug = instance.GetProduct(product);
    if (!dug) return engine::LogError("[ExtractorManager] No product to open a cell for: " + product);
    if (type == EProductionCellType::Video) dug->Cells.VideoCell.Locked = false;
    if (type == EProductionCellType::Ruby) dug->Cells.RubyCell.Locked = false;
    if (!dug->Producing) Begin(instance, *dug);
    _data.Save(instance.Saved);
}
void ExtractorManager::Remove(const std::string& product, int amount) {
    ExtractorProductValue* dug = _current ? _current->GetProduct(product) : nullptr;
    if (!dug || amount <= 0) return;
    const auto cells = dug->Cells.List();
    for (auto cell = cells.rbegin(); cell != cells.rend(); ++cell) amount = (*cell)->Remove(amount);
    if (!dug->Producing) Begin(*_current, *dug);  // it was full
    _data.Save(_current->Saved);
}
void ExtractorManager::UpgradeCurrent() {
    const ExtractorUpgrade* next = _current ? _current->GetNextUpgrade() : nullptr;
    if (!next) return;
    _containersProxy.RemoveItems(next->Ingredients, _backpacks.GetInventoryWithBags(), "Upgrade", _current->Name());
    const std::int64_t now = _ticks.GetTick();
    ++_current->Saved.Level;
    for (ExtractorProductValue& product : _current->Products()) {  // the running period is shorter, too
        if (!product.Producing || !_current->Model.GetProduct(product.Uid)) continue;
        const std::int64_t period = _ticks.ConvertToTick(Period(*_current, product, _current->Level()));
        product.ProductionEndTick = product.ProductionStartTick + period;
        if (now < product.ProductionEndTick) continue;
        _current->Produce(product, 1);
        product.ProductionStartTick = now;
        product.ProductionEndTick = now + period;
    }
    _data.Save(_current->Saved);
}
std::string ExtractorManager::GetCurrentProductionTime(const std::string& product, int level) const {
    const ExtractorProductValue* dug = _current ? _current->GetProduct(product) : nullptr;
    return dug ? framework::TimeUtil::GetHM(static_cast<int>(Period(*_current, *dug, level))) : "";
}

}  // namespace stations

SERVICE(stations::ExtractorManager)
