#include "game/actions/fishing/Fishing.h"

#include "engine/container/Service.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/actions/fishing/FishingDrawer.h"
#include "game/actions/fishing/HudFishingBobber.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/sharks/SharkAttacked.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/ui/alerts/AlertSignals.h"

namespace actions {

using items::ThingUse;

Fishing::Fishing(FishingNeeds needs)
    : FishingNeeds(std::move(needs)), _audioActivity(_armsData, _audioPlayer, _random) {
    _sharkAttacked.Listen(this, [this](bool on) { _defence = on; });
    _playerOnIsland.Listen(this, [this](bool on, const world::Index&) { _isPlayerOnIsland = on; });
    _fishing.Listen({this, &Fishing::OnCollide}, {this, &Fishing::OnMiss});
    _bobber.OnClickAction = {this, &Fishing::Take};
    _bobber.OnCatchAction = {this, [this](bool now) { _isUse = now; }};
}
ThingUse Fishing::Type() const { return ThingUse::FishingRod; }

bool Fishing::Act(items::Cell* rod) {
    if (IsWeapon()) {
        for (IActivity* each : _activities)
            if (each->Type() == ThingUse::Weapon) return each->Act(rod);
        return false;
    }
    if (_state == Stage::OnWater) return _bobber.Act(), true;
    _cell = rod;
    if (rod && rod->Thing) _audioActivity.UpdateAudioData(rod->Thing->Uid.Uid);
    _isUse = true;
    _state = Stage::Cast;
    _audioActivity.PlayRandomInAudio();
    if (!_arms.UseCurrent({&_fishing, &FishingDrawer::Drop})) End();
    return IsUse();
}
void Fishing::OnMiss() {
    _alertsShow.Fire("RodNotEnoughDistance");
    End();
}
void Fishing::OnCollide() {
    constexpr int learnt = 2;
    _state = Stage::OnWater;
    _audioActivity.PlayRandomActionAudio();
    _bobber.OnFishing(_fishing, _statistics.Get("player.fishCaught") < learnt);
}

void Fishing::Take(bool success) {
    _audioActivity.PlayRandomOutAudio();
    if (success) {
        items::AddItemData prizes;
        for (const auto& each : _dropContainersData.GetRandomPrizesFromContainer("FishingTrophies"))
            prizes.Items.Put(each.Item, each.Quantity);
        if (!prizes.Items.Items.empty()) _addItem.Fire(prizes);
        _statisticsInc.Fire("player.fishCaught");
    }
    if (_cell && _cell->Thing) {
        _cell->UseItem(_alertsShow);
        _backpacks.GetBeltStorage().Fire();
    }
    End();
}
void Fishing::End() {
    _state = Stage::Idle;
    _fishing.Hide();
    _isUse = false;
}
void Fishing::Disable() {
    _bobber.Deactivate();
    _arms.Disable();
    End();
}

}  // namespace actions

SERVICE(actions::Fishing)
