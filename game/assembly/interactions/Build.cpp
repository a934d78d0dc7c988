#include "game/assembly/interactions/Build.h"

#include "engine/container/Service.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/limits/LimitsManager.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/building/places/FindConstructionPlace.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/chains/engine/ChainSignals.h"
#include "game/chains/hints/UsefulHintsShow.h"
#include "game/craft/crafting/CraftSignals.h"
#include "game/craft/recipes/BlockRecipesService.h"
#include "game/craft/recipes/Util.h"
#include "game/items/storage/Cell.h"
#include "game/items/table/Items.h"
#include "game/quests/core/ModernQuest.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/stations/model/Stations.h"
#include "game/ui/alerts/AlertSignals.h"

#include <algorithm>

namespace actions {
namespace {

using craft::BlockRecipesService, craft::Util, quests::QuestsChecker;

constexpr auto Raft = building::NewBuildKey::Raft_Island;

void RemoveFree(const std::string& piece) {
    std::vector<std::string>& free = QuestsChecker::FreeBuilding();
    if (const auto found = std::ranges::find(free, piece); found != free.end()) free.erase(found);
    BlockRecipesService::RemoveFree(piece);
}

}  // namespace

Build::Build(BuildNeeds needs) : BuildNeeds(needs), _audioActivity(_armsData, _audioPlayer, _random) {
    _craftBuilding.Listen(this, &Build::OnCraftBuilding);
    _replaceSignals.ResetReplace.Listen(this, [this] { _isUse = false; });
    _replaceSignals.InitReplace.Listen(this, &Build::ShowHammer);
    _questsChange.Listen(this, &Build::OnQuestsChange);
    _chainStepEnded.Listen(
        this, [this](chains::IChainStep&) { _needResetAction = IsUse() && BlockRecipesService::FreeAmount() == 0; });
}

// --- From the craft on ---

void Build::OnCraftBuilding(const items::Cell& crafted, const engine::Callback<>& onBuild,
                            const std::function<bool()>& canPay) {
    _builder.SetView(Raft);
    _onBuild = onBuild;
    _canPay = canPay;
    _selected = crafted.Quantity > 0 ? crafted.Thing : nullptr;
    _startBuildCount = _buildCount = _selected ? crafted.Quantity : 0;
    _needResetAction = false;
    _isUse = _selected != nullptr;
    _isGift = _selected && Util::IsTutorialFreeBuild(_selected->Uid.Uid);
    if (!_selected) return _builder.PreviewHide();
    _arms.Disable(), _arms.Draw("Hammer");
    _builder.PreviewShow(_selected->Uid.Uid);
}
void Build::ShowHammer() {
    if (_arms.CurrentName() != "Hammer") _arms.Disable();
    _arms.Draw("Hammer");
}

bool Build::Act(items::Cell*) { return _arms.Use("Hammer", {this, &Build::Release}); }

void Build::Release() {
    if (!IsUse()) return;
    if (!_builder.IsPreviewRight()) return _limits.ShowCancelAlert();
    if (_canPay && !_canPay()) return;

    // Asked before it is built: that may end the quest's step in which the piece is free.
    const std::string uid = _selected->Uid.Uid;
    const bool free = Util::IsTutorialFreeBuild(uid);
    _builder.BuildFromPreview(Raft);
    _onBuild();
    _audioActivity.UpdateAudioData("Hammer");
    _audioActivity.PlayRandomActionAudio();
    _analytics.BuildConstruction(uid);
    _playerManager.Save();
    if (uid == "Bonfire" || _stations.Find(uid)) _statisticsAdd.Fire("build.station", 1);

    if (free)
        RemoveFree(uid);
    else
        --_buildCount;
    if (free ? !Util::IsTutorialFreeBuild(uid) : _needResetAction && _buildCount > 0) return ResetActions();
    if (_buildCount == 0) {
        ResetActions();
        if (_startBuildCount > 1) ShowThatNothingIsLeft();
    } else if (building::ReplaceSignals::IsReplace) {
        _findConstructionPlace.Fire(uid);
    }
}
void Build::ShowThatNothingIsLeft() {
    const items::Recipe* recipe = _items.GetRecipeWithResultItem(_selected->Uid.Uid);
    const bool onlyWithLog = recipe && std::ranges::all_of(recipe->Ingredients(), [](const items::Ingredient& each) {
                                 return each.Thing.Uid == "Log";
                             });
    if (onlyWithLog)
        _usefulHintsShow.Fire(chains::UsefulHintsType::Log);
    else
        _alertsShow.Fire("NoResourcesToBuild");
}

void Build::ResetActions() {
    _isUse = false, _needResetAction = false;
    _replaceSignals.ResetReplace.Fire();
}

// Only a piece that the quests gave ends with them.
void Build::OnQuestsChange(const std::vector<quests::FullInfoQuest>& quests) {
    QuestsChecker::CheckFreeBuildings(quests);
    if (IsUse() && _isGift && !Util::IsTutorialFreeBuild(_selected->Uid.Uid) && QuestsChecker::FreeBuilding().empty() &&
        !QuestsChecker::HasQuestType(quests, quests::ModernQuestType::Builder))
        ResetActions();
}

}  // namespace actions

SERVICE(actions::Build)
