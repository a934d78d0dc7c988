#include "game/offers/idols/IdolActivationSystem.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/scene/SceneObject.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/loot/nodes/IdolComponentMarker.h"
#include "game/offers/idols/IdolActivator.h"
#include "game/offers/idols/IdolResHit.h"
#include "game/world/places/MapLocationSignals.h"

namespace offers {

IdolActivationSystem::IdolActivationSystem(IdolActivationSystemNeeds needs)
    : IdolActivationSystemNeeds(std::move(needs)) {
    _created.Listen(this, [this](const std::string&, engine::SceneObject& root) {
        for (IdolActivator* each : root.GetAllBelow<IdolActivator>()) {
            _figuresThere.emplace_back(each);
            if (_active->Has(each->Uid()))
                each->Activate();
            else if (WasActive(each->Uid()))
                each->Object().SetActive(false);  // he has taken it
        }
    });
    _destroyed.Listen(this, [this](const std::string&) { _figuresThere.clear(); });
    _statisticsHappened.Listen(this, [this](const std::string& key, int) { OnStatistic(key); });
    _idolResHit.Listen(this, [this](loot::IdolComponentMarker& taken) {
        const auto* figure = taken.Object().Get<IdolActivator>();
        if (!figure) return;
        std::erase(_active->List, figure->Uid());
        _active.Save();
    });
}

void IdolActivationSystem::OnStatistic(const std::string& key) {
    for (const IdolActivationValue& row : _idols.AllActivations()) {
        if (std::ranges::count(row.ActivationEvents, key)) Set(row.Uid, true);
        if (std::ranges::count(row.DeactivationEvents, key)) Set(row.Uid, false);
    }
}
void IdolActivationSystem::Set(const std::string& uid, bool isActive) {
    if (_active->Has(uid) == isActive) return;
    if (isActive)
        _active->List.push_back(uid);
    else
        std::erase(_active->List, uid);
    _active.Save();
    for (const auto& figure : _figuresThere)
        if (figure && figure->Uid() == uid) isActive ? figure->Activate() : figure->Deactivate();
}
bool IdolActivationSystem::WasActive(const std::string& uid) const {
    const auto* row = engine::FindBy(_idols.AllActivations(), &IdolActivationValue::Uid, uid);
    return row && std::ranges::any_of(row->ActivationEvents,
                                      [this](const std::string& key) { return _statistics.GetEntry(key).Total > 0; });
}

}  // namespace offers

SERVICE(offers::IdolActivationSystem)
