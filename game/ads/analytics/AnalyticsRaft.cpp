/*
 * Turns what happens in the game into named analytics events. Most methods list their values as a
 * road, which Tell nests into one tree and hands to the AnalyticsManager; values that belong side
 * by side go as Data instead. Count and Note keep totals and the names of events already noted in
 * the data service and save after each change, and that is how quest phases are held back from a
 * second report. StartSession has to run before EndSession, and StepQuest leaves the last finished
 * step for SendFlyToLocation.
 */
#include "game/ads/analytics/AnalyticsRaft.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "engine/time/Clock.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/app/save/PlayerJson.h"
#include "game/building/places/BuildSizeUtil.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/TimeProviders.h"
#include "game/loot/airdrops/AirdropManager.h"
#include "game/quests/core/ModernQuest.h"
#include "game/quests/tracking/QuestTrackManager.h"

#include <algorithm>

namespace ads {
namespace {

// The names noted so far. A name may stand here several times, and the number of its copies is its
// count.
struct LastEvents {
    std::vector<std::string> LastSendEvents;
    FIELDS(LastSendEvents)
};
constexpr const char* SAVE_EVENTS = "save.last.events";
constexpr const char* SAVE_TIME_IN_GAME = "save.time.in.game";

// Turns each separator into a slash and then splits once: "shop-gold/big" with "/-" gives shop,
// gold, big. The text is taken by value because it is changed in place.
std::vector<std::string> PartsOf(std::string placement, std::string_view separators) {
    for (char& each : placement)
        if (separators.find(each) != std::string_view::npos) each = '/';
    return engine::Split(placement, "/");
}

std::string HourOf(const engine::Date& start) {  // to half an hour
    // Minutes up to 15 keep the full hour, 16 to 45 give the half, and later ones go to the next
    // hour: 14:15 is 14:00, 14:16 and 14:45 are 14:30, 14:46 is 15:00.
    const int hour = start.Hour + (start.Minute > 45);
    return std::to_string(hour) + (start.Minute >= 16 && start.Minute <= 45 ? ":30" : ":00");
}

}  // namespace

// Nests the road from its end: a, b, c becomes a, {b: c} and then {a: {b: c}}. Each value but the
// last thus serves as a key. A road of one value skips the loop, so that value has to hold Data
// already.
void AnalyticsRaft::Tell(Text event, std::vector<engine::EventValue> road) {
    if (road.empty()) return _analytics.Event(event);
    for (; road.size() > 1; road.pop_back()) {
        engine::EventValue& last = road[road.size() - 2];
        last = Data{{last.Text(), road.back()}};
    }
    _analytics.Event(event, *road.front().Data());
}
void AnalyticsRaft::Tell(Text event, const Data& data) { _analytics.Event(event, data); }
std::string AnalyticsRaft::Low(Name name) { return engine::Lower(name.Text()); }

int AnalyticsRaft::Count(Text key, int more) {
    // Saved at once, so the total survives if the program ends abruptly.
    const int count = _dataService.AddInt(key, more);
    _dataService.Save();
    return count;
}

// Returns how often the event had been noted before this call, so 0 means that it is new. Without
// `again` a known event is not added twice; with it each call adds a copy, and the third call
// returns 2.
int AnalyticsRaft::Note(Text event, bool again) {
    auto known = _dataService.GetObject<LastEvents>(SAVE_EVENTS, {});
    const auto earlier = static_cast<int>(std::ranges::count(known.LastSendEvents, event));
    if (earlier && !again) return earlier;
    known.LastSendEvents.push_back(event);
    _dataService.SetObject(SAVE_EVENTS, known);
    _dataService.Save();
    return earlier;
}

// --- The session, and what is told once in the life of an installation ---

void AnalyticsRaft::StartSession() {
    // Two clocks are read: the ticks give the hour of the start, the real time gives the length. A
    // start of 0 means that no session has begun.
    _startSessionTime = _timeProvider.GetTicks();
    _startSessionReal = _clock.Real();
}

void AnalyticsRaft::EndSession() {
    if (!_startSessionTime) return;
    const auto seconds = static_cast<std::int64_t>(_clock.Real() - _startSessionReal);
    Data session{{"start", HourOf(engine::Date::Of(_startSessionTime))},
                 {"length", std::to_string((seconds + 5) / 10 * 10)},
                 {"buildings", std::to_string(building::BuildSizeUtil::BUILDINGS)}};
    using Track = quests::QuestTrackManager;
    if (!Track::StartQuestAnalytics->empty()) {
        session.Set("start_quest", *Track::StartQuestAnalytics);
        session.Set("end_quest", *Track::CurrentQuestAnalytics);
    }
    // Left out if no airdrop was launched, so a session without one is not told as zero shots.
    if (loot::AirdropManager::LaunchedOnce)
        session.Set("airdrops_shot", std::to_string(loot::AirdropManager::AirdropsShot));
    Tell("sessions", {"order_number_" + std::to_string(Count("sessions.index")), session});
}

void AnalyticsRaft::PlayerInGameRetention() {
    const std::int64_t now = _timeProvider.GetTicks();
    // The first call only stores the moment from which the days are counted, and sends nothing.
    if (!_dataService.Has(SAVE_TIME_IN_GAME)) {
        _dataService.SetLong(SAVE_TIME_IN_GAME, now);
        return _dataService.Save();
    }
    const auto days = (now - _dataService.GetLong(SAVE_TIME_IN_GAME)) / (24 * 3600 * _timeProvider.TicksPerSecond);
    // Full spans of 24 hours count, not dates: 50 hours give 2. From the third day on the name
    // stays tracking_retention_3. A clock set back before the stored moment sends nothing.
    if (days > 0) Once("tracking_retention_" + std::to_string(std::min<std::int64_t>(days, 3)));
}

void AnalyticsRaft::ShowVideo() {
    const int count = Count("save.show.video.5");
    // The third and fourth videos and those after the fifth are counted but send nothing.
    if (count == 1 || count == 2 || count == 5) Once("tracking_ad_vast_count_" + std::to_string(count));
}
void AnalyticsRaft::PlayerSpend20Coins(int coins) {
    constexpr const char* SAVE_SPENT_COINS = "save.spent.coins.20";
    // Once the stored sum has reached 20, further spending is neither added nor told.
    if (_dataService.GetInt(SAVE_SPENT_COINS) > 19) return;
    if (Count(SAVE_SPENT_COINS, coins) > 19) Once("tracking_ad_coins_spent_20");
}
void AnalyticsRaft::BuildConstruction(Text construction) {
    // Other constructions are ignored.
    if (construction == "Furnace" || construction == "Campfire" || construction == "Sawmill")
        Tell("tracking_building_" + construction);
}

// --- Adverts and money ---

void AnalyticsRaft::ShowAd(Text additionalData, Text placement) {
    if (placement == "Recall") Tell("Recall", {"Buy_Recall", "Show"});
    std::vector<engine::EventValue> road{"ad_place", placement};
    if (!additionalData.empty()) road.push_back(additionalData);
    // Tell takes the road by value and folds its own copy, so the same road can be used again
    // below.
    Tell("ad.impression.vast", road);
    // The flag lies in the saved data, so the event for the first video is not repeated after a
    // restart.
    if (_dataService.Has("first.vast")) return;
    _dataService.SetBool("first.vast", true);
    _dataService.Save();
    Tell("ad.impression.first_vast", road);
}

void AnalyticsRaft::OnDublonAdd(Text placement, int quantity) {
    if (placement.empty()) return;
    // At most two parts are told, and later ones are dropped: "chest/big-gold" gives placement,
    // chest, big and then the quantity.
    const auto parts = PartsOf(placement, "/-");
    if (parts.size() == 1)
        Tell("ad.coins.get", {"placement", placement, quantity});
    else
        Tell("ad.coins.get", {"placement", parts[0], parts[1], quantity});
}

void AnalyticsRaft::OnDublonSubstract(Text placement, int quantity) {
    if (placement == "Recall") Tell("Recall", {"Buy_Recall", "Buy"});
    // Here dots separate, too: "shop.skin" for 30 becomes {placement: {shop: {skin: 30}}}.
    const auto parts = PartsOf(placement, "/-.");
    // Limits the depth of the tree; a placement of four parts or more sends no ad.coins.spend.
    if (parts.size() > 3) return;
    std::vector<engine::EventValue> road{"placement"};
    road.insert(road.end(), parts.begin(), parts.end());
    road.push_back(quantity);
    Tell("ad.coins.spend", std::move(road));
}

void AnalyticsRaft::Purchase(Text id, Text placement) {
    SendPurchase("games.purchase", id, placement);
    Tell("tracking.purchase");
}
void AnalyticsRaft::SendPurchase(Text event, Text id, Text placement) {
    Tell(event, {id, Data{{"userId", _device.Id()}, {"placement ", placement}}});
}

void AnalyticsRaft::OfferShowedDublons(Text uid, Text placement) {
    const auto parts = PartsOf(placement, "/-");
    if (parts.size() == 1)
        Tell("ad.impression.offer", {"Dublon", uid, placement});
    else
        Tell("ad.impression.offer", {"Dublon", uid, parts[1], parts[0]});
    Tell("ad.impression.offer", {"Dublon", uid, placement});
}

void AnalyticsRaft::SendTrackingConfirmed(Name response, Name type, Name period) {
    const bool isOk = response.Text() == "Ok";
    // Only an Ok counts as confirmed here, while Subscription.Confirmed below is sent for failures
    // as well.
    if (isOk) Tell("tracking.confirmed", {type, period.Text() == "Week2" ? "no_trial" : "trial"});
    // Ok with Week2 gives "Normal.Week2"; any other response is named after "Fail-".
    const std::string header = isOk ? "Normal" : "Fail-" + response.Text();
    Tell("Subscription.Confirmed", {header + "." + period.Text(), type, period});
}

// --- Items ---

void AnalyticsRaft::GetItem(Text placement, Text item, int quantity) {
    // Each part of the placement becomes a level: "chest.big" with 5 of Wood gives {chest: {big:
    // {Wood: "5"}}}.
    const auto parts = engine::Split(placement, ".");
    std::vector<engine::EventValue> road(parts.begin(), parts.end());
    road.push_back(item);
    road.push_back(std::to_string(quantity));
    Tell("get.item", std::move(road));
}

void AnalyticsRaft::SendOpenExtractor(Text location, Text extractorUid, int extractorLvl, int firstProduct,
                                      int secondProduct) {
    Data data{{"location", location}, {"uid", extractorUid}, {"level", extractorLvl}, {"firstProduct", firstProduct}};
    // -1 stands for no second product, and the key is then left out.
    if (secondProduct != -1) data.Set("secondProduct", secondProduct);
    Tell("extractor.open", data);
}

// --- Quests ---

void AnalyticsRaft::SendQuest(Text phase, Text name, bool isDaily) {
    const std::string header = isDaily ? "game.daily.quests" : "game.funnel";
    // Only the start of a daily quest may repeat. Its other phases, and all phases of other
    // quests, go out once for each name.
    const bool again = isDaily && phase == "start";
    // Noted before anything is sent, so `earlier` does not include this call. On the third start
    // of a daily quest it is 2, and both the count and the start are told.
    const int earlier = Note(phase + "." + name, again);
    if (again)
        Tell(header, {name, "count", std::to_string(earlier)});
    else if (earlier)
        return;
    Tell(header, {name, name + "." + phase});
}
void AnalyticsRaft::SendQuest(Text phase, const quests::FullInfoQuest& quest) {
    SendQuest(phase, quest.Uid(), quest.DbValue->Kind == quests::ModernQuestKind::Daily);
}

void AnalyticsRaft::StepQuest(const quests::FullInfoQuest& quest, int stepIndex) {
    const auto& steps = quest.DbValue->EndConditions;
    // A step past the end or without a key is passed over; stepIndex must not be negative.
    if (stepIndex >= std::ssize(steps) || steps[stepIndex].AnalyticsKey.empty()) return;
    // Remembered even if the step was told before, since SendFlyToLocation adds it to each flight.
    _lastStepComplete = steps[stepIndex].AnalyticsKey;
    SendQuest("step_complete", _lastStepComplete);
}
void AnalyticsRaft::StepQuest(Text analyticsKey, Text stepName) {
    const std::string step = "quest_step." + stepName;
    // Note returns 0 for a new step only. The step's name alone decides, so the same name under
    // another analyticsKey is not told again.
    if (!Note(step)) Tell("game.funnel", {analyticsKey, step});
}

void AnalyticsRaft::SendAdaptiveDifficultyRank(const quests::FullInfoQuest& quest, int step, Name rank, int value) {
    const auto& steps = quest.DbValue->EndConditions;
    // Only steps that exist in quests of the story are told.
    if (!quest.IsOfStory() || step >= std::ssize(steps)) return;
    Tell("adaptive.difficulty", {"difficulty.rank", steps[step].AnalyticsKey, rank, value});
}

// --- The rest ---

void AnalyticsRaft::SendFlyToLocation(Text from, Text to, Text option) {
    constexpr const char* SAVE_FLIGHT = "first.fly.to.location.analytics";
    // Has is asked before the flag is set below, so just the first flight is told as first.fly.
    // The route is one key, as in "Home-Forest", with the last finished step beneath it.
    Tell("global.map.fly", {_dataService.Has(SAVE_FLIGHT) ? "all.fly" : "first.fly", option, from + "-" + to,
                            "last_complete_step", _lastStepComplete});
    _dataService.SetBool(SAVE_FLIGHT, true);
    _dataService.Save();
}

void AnalyticsRaft::SendResurrectionEvent(app::RespawnType type, Text kind, Text from) {
    using enum app::RespawnType;
    if (type != Free && type != Video && type != Watch) return;
    // The two keys stand side by side, which a road could not express, as it puts each value
    // beneath the one before.
    Tell("game.resurrection", Data{{Low(type), from}, {"kind", kind}});
}

void AnalyticsRaft::SendGraphicsSet(int level, bool first) {
    const std::string& model = _device.Model();
    // Nested as source, level, model. An empty model is told as Unknown, so the innermost value
    // has a text.
    Tell("graphics", {first ? "graphic_test" : "options", level, model.empty() ? "Unknown" : model});
}

}  // namespace ads

SERVICE(ads::AnalyticsRaft)
