#pragma once
// The catalogue of all events that the game reports: what each is called, and the road of keys to what it tells. It
// knows no other feature: a Name is a text, a number or a member of any enumeration, told by its name.

#include "engine/container/Container.h"
#include "engine/device/Analytics.h"

#include <string>
#include <vector>

namespace app {
enum class RespawnType;
}
namespace engine {
class Clock;
class Device;
}  // namespace engine
namespace framework {
class BaseTimeProvider;
struct IDataService;
}  // namespace framework
namespace quests {
struct FullInfoQuest;
}

namespace ads {

class AnalyticsManager;

class AnalyticsRaft final : public engine::Implements<> {
public:
    using Text = const std::string&;
    using Name = const engine::EventValue&;
    using Data = engine::EventData;
    AnalyticsRaft(AnalyticsManager& analytics, framework::IDataService& dataService, engine::Device& device,
                  engine::Clock& clock, framework::BaseTimeProvider& timeProvider)
        : _analytics(analytics),
          _dataService(dataService),
          _device(device),
          _clock(clock),
          _timeProvider(timeProvider) {}

    // --- The session, and what is told once in the life of an installation ---
    void StartSession();
    void EndSession();  // at each fold
    void PlayerInGameRetention();
    void ShowVideo();  // one was watched to its end
    void PlayerSpend20Coins(int coins);
    void UpLevel(int level) { Once("tracking_level_up_" + std::to_string(level)); }
    void TutorialEnd() { Tell("tracking_tutorial_complete"); }
    void BuildConstruction(Text construction);

    // --- Adverts and money. A placement tells its parts with a separator: "Shop/Box" ---
    void ShowAd(Text additionalData, Text placement);
    void OnDublonAdd(Text placement, int quantity);
    void OnDublonSubstract(Text placement, int quantity);
    void CoinsAdd(Name type, int quantity, Text placement) { Tell("coins", {type, "add", placement, quantity}); }
    void CoinsSub(Name type, int quantity, Text placement) { Tell("coins", {type, "sub", placement, quantity}); }
    void Purchase(Text id, Text placement);  // with real money
    void PurchaseFake(Text id, Text placement) { SendPurchase("games.purchase.fake", id, placement); }
    void PurchaseTest(Text id, Text placement) { SendPurchase("games.purchase.test", id, placement); }
    void AppwallCoinsGet() { Tell("ad.appwall.coins.get"); }

    // --- Shop ---
    void SendOpenShop() { Tell("Shop", {"Click", "Open"}); }
    void SendOpenRubric(Text rubric) { Tell("Shop", {"Click", rubric}); }
    void SendShopPurchase(Text rubric, Text purchase, bool withDiscount) {
        Tell("Shop", {"release", rubric, purchase, withDiscount ? "Sale" : "Regular"});
    }
    void SuperboxPrizeReceive(Text item, int counter) {
        Tell("game.gacha", Data{{"drop", item}, {"counter", counter}});
    }

    // --- Offers and rewards ---
    void OfferShowed(Text uid) { Tell("ad.impression.offer", {"Other", uid}); }
    void OfferShowedDublons(Text uid, Text placement);
    void OfferShowedManyThings(Text uid) { Tell("ad.impression.offer", {"ManyItems", uid}); }
    void OfferShowedTimeOffer(Text uid) { Tell("ad.impression.offer", {"TimeOffers", uid}); }
    void OpenSpecialOffer() { Tell("ab.show.windows"); }
    void ClickOnPurchseInSpecialOffer() { Tell("ab.push.purchase"); }
    void CloseSpecialOffer() { Tell("ab.push.close"); }
    void NewYearPurchases(Name type) { Tell("games.christmas", {Low(type), ""}); }
    void NewYearBallsPurchases(Name type) { Tell("games.christmas", {"get_balls", Low(type), ""}); }
    void SendDailyReward(int day, Text itemUid) { Tell("DailyRewards", {day, itemUid}); }
    void SendAddPerk(Text placement, int amount) { Tell("perks", {"add", placement, amount}); }
    void SendUpgradePerk(Name uid, int level) { Tell("perks", {"upgrade", uid, level}); }

    // --- Subscription ---
    void SendSubscriptionEvent(Name type, Name event, Name period) { Tell("subscription", {type, event, Low(period)}); }
    void SendOnBoardingEvent(Name type, int onBoardingIdx) {
        Tell("subscription", {type, "step" + std::to_string(onBoardingIdx) + ".impression"});
    }
    void SendOnBoardingSwitcherEvent(Name type, Text to) { Tell("subscription", {type, "switcher.to-" + to}); }
    void PromotionalSubscriptionEvent(Text productId, Name state) {
        Tell("subscription", {"app_store_promo", Low(state), productId});
    }
    void SendTrackingConfirmed(Name response, Name type, Name period);

    // --- Stations, crafting, building ---
    void BuyProcess(int time) { Tell("games.processes.add", {"time", std::to_string(time)}); }
    void NeedProcessesWindow() { Tell("games.processes.need"); }
    void OnCraftResources(Text resource) { Tell("game.craft.resources", {"resource", resource}); }
    void OnCraftBuilding(Text buildingName) { Tell("game.craft.building", {"building", buildingName}); }
    void OnBuildingUpgrade(Text buildingName, int level) {
        Tell("game.craft.upgrade", {buildingName, "level" + std::to_string(level)});
    }
    void OnBuildingExtendCells(Text buildingName, int count) {
        Tell("game.craft.process", {buildingName, "count" + std::to_string(count)});
    }
    void SendRecipeStudied(Text recipe) { Tell("recipes.study", {recipe, ""}); }
    void SpendStamina(Text recipe, int quantity) { Tell("stamina", {"spend", recipe, quantity}); }

    // --- Items ---
    void GetItem(Text placement, Text item, int quantity);
    void ResourcesGet(Text item, int quantity) { Tell("resources.get", {item, std::to_string(quantity)}); }
    void ResourcesSpend(Text placement, Text item, Text objectId, int quantity) {
        Tell("resources.spend", {item, placement + "." + objectId, std::to_string(quantity)});
    }
    void SendCanister(int canister) { Tell("canisters", {Count("canister.index"), canister}); }

    // --- Skills and artefacts ---
    void SkillUp(int tree, int line, Text skillName, int level) {
        Tell("game.skill",
             {"tree" + std::to_string(tree), "line" + std::to_string(line), skillName, std::to_string(level)});
    }
    void AllSkillUp(int all) { Tell("game.skill", {"count", std::to_string(all)}); }
    void ArtefactIdentify(Name place, int rare, int starsBefore, int starsAfter) {
        SendStarsChange("identify", place, rare, starsBefore, starsAfter);
    }
    void ArtefactReroll(Name place, int rare, int starsBefore, int starsAfter) {
        SendStarsChange("reroll", place, rare, starsBefore, starsAfter);
    }
    void ArtefactRepair(Name place, int rare, int stars) { SendArtefact("repair", "place", place, rare, stars); }
    void ArtefactSell(Name place, int rare, int stars) { SendArtefact("sell", "place", place, rare, stars); }
    void ArtefactRecycle(Name place, int rare, int stars) { SendArtefact("recycle", "place", place, rare, stars); }
    void ArtefactBroken(Text name, int rare, int stars) { SendArtefact("broken", "name", name, rare, stars); }

    // --- Menu and start of a game ---
    void ClickSurvival() { Tell("game.survival", {"start", ""}); }
    void ClickRaft() { Tell("click.download.raft", {"start", ""}); }
    void SandboxUnlock() { Tell("game.sandbox", {"unlock", ""}); }
    void SandboxStart(bool firstClick) { Tell("game.sandbox", {firstClick ? "first_click" : "second_click", ""}); }
    void SendSelection(Text playerClass, int optionIndex, Text imageId) {
        Tell("game.style_selection", Data{{"style", playerClass}, {"index", optionIndex}, {"image", imageId}});
    }
    void SendNoSelection() { Tell("game.no_style_selection"); }
    void StatusRestore(Text uid) { Tell("player.status.restore", {"restoretype", uid}); }
    void PlayerRespawn(Name type) { Tell("player.respawn", {"type", type}); }

    // --- Gunfight ---
    void StartGunFightMode(bool isPaid) { Tell("gunfight.start", {"type", isPaid ? "ProVersion" : "Ordinary"}); }
    void StartGunFightLevel(Name level) { Tell("gunfight.level", {"level", level}); }
    void GunFightWin(Name level) { Tell("gunfight.winner", {"level", level}); }
    void GunFightLoss(Name level, int steps) { Tell("gunfight.looser", {"level", level, steps}); }
    void GunFightScores(Name level, bool isWinner, int score) {
        Tell("gunfight.score", {level, "end", isWinner ? "win" : "loss", score});
    }
    void GunFightRestart(bool yes) { Tell("gunfight.restart", {"answer", yes ? "yes" : "no"}); }

    // --- Chains and tutorials ---
    void TutorialTime(float segment1Time, int segment1Sessions, float segment2Time, int segment2Sessions) {
        Tell("tutorial.time", Data{{"takeoff", {{"time", segment1Time}, {"sessions", segment1Sessions}}},
                                   {"landing", {{"time", segment2Time}, {"sessions", segment2Sessions}}}});
    }
    void SendChainStepStart(Text chainUid, Text stepUid) { Tell("chains", {chainUid, stepUid, "start"}); }
    void SendChainStepFinish(Text chainUid, Text stepUid) { Tell("chains", {chainUid, stepUid, "finish"}); }
    void AttackModeModeInTutorial(Name newMode) { Tell("Shooting_option", {"Confirmed", newMode}); }
    void AttackModeInSettings(Name newMode) { Tell("Shooting_option", {"Options", newMode}); }

    // --- Quests: each once, but for the start of a daily one ---
    void StartQuest(const quests::FullInfoQuest& quest) { SendQuest("start", quest); }
    void FinishQuest(const quests::FullInfoQuest& quest) { SendQuest("finish", quest); }
    void RewardQuest(const quests::FullInfoQuest& quest) { SendQuest("reward", quest); }
    void StepQuest(const quests::FullInfoQuest& quest, int stepIndex);
    void StepQuest(Text analyticsKey, Text stepName);
    void OpenQuestBoard() { Tell("boards", {"quest_board", "click"}); }
    void SendAdaptiveDifficultyAction(Name type, int quantity) {
        Tell("adaptive.difficulty", {"players.action", quantity < 0 ? "negative" : "positive", type, quantity});
    }
    void SendAdaptiveDifficultyRank(const quests::FullInfoQuest& quest, int step, Name rank, int value);

    // --- Travel ---
    void StartFlyToLocation(Text from, Text to) { SendFlyToLocation(from, to, "start_fly"); }
    void FinishFlyToLocation(Text from, Text to) { SendFlyToLocation(from, to, "finish_fly"); }
    void GenerateLocation(Text uid) {
        Tell("location.show", {"location." + std::to_string(Count("locations.number.analytics")), uid});
    }
    void MapButtonClick(Text place) { Tell("global.map.fly", {"map_button_click", place}); }
    void OpenLocation(int count) { Tell("game.island.anchor.", {"count", "anchor.count", std::to_string(count)}); }
    void SendLocationPlayerMove(Text locationUid, Text fromCellUid, Text toCellUid) {
        Tell("travel_loc", {locationUid, fromCellUid, toCellUid});
    }
    void SendLocationEnterLocation(Text locationUid, Text cellUid) {
        Tell("travel_loc", {locationUid, cellUid, "enter_to_location"});
    }
    void SendLocationExitGlobalMap(Text locationUid, Text cellUid) {
        Tell("travel_loc", {locationUid, cellUid, "exit_to_global_map"});
    }
    void SendLocationKillEnemy(Text locationUid, Text cellUid, Text enemyUid) {
        Tell("travel_loc", {locationUid, cellUid, "kill_enemy", enemyUid});
    }
    void SendLocationDeath(Text locationUid, Text cellUid, Text reason) {
        Tell("travel_loc", {locationUid, cellUid, "game_death", reason});
    }
    void SendLocationGetResources(Text locationUid, Text cellUid, Text resUid) {
        Tell("travel_loc", {locationUid, cellUid, "resources_get", resUid});
    }
    void SendLocationGetTreasure(Text locationUid, Text cellUid) {
        Tell("travel_loc", {locationUid, cellUid, "sanctuary_item"});
    }
    void SendLocationDropContainer(Text locationUid, Text cellUid, Name containerType) {
        Tell("travel_loc", {locationUid, cellUid, "drop_container", containerType});
    }
    void RecallPointUse(Text location, bool down) {
        Tell("Recall", {"Teleport_use", location, down ? "To_Loc" : "To_Raft"});
    }
    void RecallPointMove(Text location) { Tell("Recall", {"Teleport_move", location}); }

    // --- Loot and things of the world ---
    void SendOpenDropContainer(Text location, Text dropContainer, Name openType) {
        Tell("drop.container", {location, dropContainer, openType});
    }
    void SendOpenExtractor(Text location, Text extractorUid, int extractorLvl, int firstProduct, int secondProduct);
    void SendBarrelExploded(Text location, Text barrel) { Tell("barrelexplode", {location, barrel}); }
    void OpenLongUnlock(Text uid) { Tell("long.unlock", {"open", uid}); }
    void CloseLongUnlock(Text uid) { Tell("long.unlock", {"close", uid}); }
    void PutItemToLongUnlock(Text longUnlock, Text item, int quantity) {
        Tell("long.unlock", {longUnlock, "put", "item", item, quantity});
    }
    void CompleteLongUnlock(Text uid) { Tell("long.unlock", {"complete", uid}); }
    void SendTreasureCollect(Text locationUid) { Tell("treasure", {"collect", locationUid}); }
    void SendTreasureTakeReward(Text dropContainerUid) { Tell("treasure", {"take_reward", dropContainerUid}); }
    void SendIdolCollected(Text location, Text idolUid) { Tell("treasure", {"collect", location, idolUid}); }
    void SendIdolOpened(Text idolUid, const Data& items) { Tell("treasure", {"take_reward", idolUid, items}); }

    // --- Enemies ---
    void SendEnemySpawn(Text uid, int level) { Tell("enemy", {uid, level, "spawned"}); }
    void SendEnemyDeSpawn(Text uid, int level, Text reason) { Tell("enemy", {uid, level, "despawned", reason}); }
    void SendEnemyAgred(Text uid, int level, Text reason) { Tell("enemy", {uid, level, "agred", reason}); }
    void SendEnemyDisAgred(Text uid, int level, Text reason) { Tell("enemy", {uid, level, "disagred", reason}); }
    void SendEnemyDead(Text uid, int level, Text weapon) { Tell("enemy", {uid, level, "dead", weapon}); }

    // --- The player ---
    void SendHealthChange(Text kind, int amount) { Tell("health.change", {kind, amount}); }
    void SendDeathEvent(Text kind) { Tell("game.death", {"reason", kind}); }
    // `type`: for nothing, for a video or for a watch; `from`: where it was paid.
    void SendResurrectionEvent(app::RespawnType type, Text kind, Text from);
    void ActivateSprint() { Tell("Sprint", {"Use", "HighStamina"}); }
    void ActivateSprintLowStamina() { Tell("Sprint", {"Use", "LowStamina"}); }
    void ActivateSprintNoStamina() { Tell("Sprint", {"Use", "NoStamina"}); }
    void SprintStaminaEmpty() { Tell("Sprint", {"Stamina", "Empty"}); }
    void SprintStaminaFull() { Tell("Sprint", {"Stamina", "Full"}); }

    // --- Interface ---
    void ShowItemHint(Text uid) { Tell("click.info", {"click_item", uid}); }
    void ShowEncyclopedia(Text item, Name bookmark) { Tell("click.info", {item, Low(bookmark), ""}); }
    void OpenLocationMap() { Tell("Mini_map.LocalMap", {"Open", ""}); }
    void CloseLocationMap() { Tell("Mini_map.LocalMap", {"Close", ""}); }
    void ShowTextMarker(Text uid) { Tell("textmarker", {"uid", uid}); }
    void SendInteractivePointMainButtonClick(Text pointUid) { Tell("InteractivePoint", {"ClickButton", pointUid}); }
    void SendInteractivePointTeaserClick(Text pointUid, Name distance) {
        Tell("InteractivePoint", {"ClickMarker", pointUid, distance});
    }
    void SendInteractivePointFocused(Text pointUid, bool isFocused) {
        Tell("InteractivePoint", {isFocused ? "Open" : "Close", pointUid});
    }
    void SendGraphicsSet(int level, bool first);  // by the test, or by the player
    void SendRateUs() { Tell("press_rate_us"); }
    void PhotoOpen() { Tell("game.photo", {"open", ""}); }
    void PhotoCreate() { Tell("game.photo", {"create", ""}); }
    void PhotoDownload() { Tell("game.photo", {"download", ""}); }
    void PhotoShare() { Tell("game.photo", {"share", ""}); }

private:
    // Tell("coins", {"Soft", "add", 5}) reports "coins" with {"Soft": {"add": 5}}.
    void Tell(Text event, std::vector<engine::EventValue> road = {});
    void Tell(Text event, const Data& data);
    static std::string Low(Name name);

    // Answers how often this event was noted before. It is noted now if it never was, or `again`.
    int Note(Text event, bool again = false);
    void Once(Text event) {
        if (!Note(event)) Tell(event);
    }
    int Count(Text key, int more = 1);  // adds to the number that is kept under this key, and answers it
    void SendQuest(Text phase, Text name, bool isDaily = false);
    void SendQuest(Text phase, const quests::FullInfoQuest& quest);
    void SendPurchase(Text event, Text id, Text placement);
    void SendFlyToLocation(Text from, Text to, Text option);
    void SendArtefact(const char* what, const char* key, Name value, int rare, int stars) {
        Tell("game.artifact", {what, Data{{key, value}, {"rare", rare}, {"stars", stars}}});
    }
    void SendStarsChange(const char* what, Name place, int rare, int before, int after) {
        Tell("game.artifact",
             {what, Data{{"place", place}, {"rare", rare}, {"stars_before", before}, {"stars_after", after}}});
    }

    AnalyticsManager& _analytics;
    framework::IDataService& _dataService;
    engine::Device& _device;
    engine::Clock& _clock;
    framework::BaseTimeProvider& _timeProvider;
    std::int64_t _startSessionTime = 0;  // by the device's date, which the player may change; 0: none has begun
    double _startSessionReal = 0;
    std::string _lastStepComplete;  // of a quest
};

}  // namespace ads
