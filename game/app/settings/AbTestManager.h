#pragma once
// Puts the player into one group of each running test, anew for each version of the game.

#include "engine/container/Container.h"
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace ads {
class AnalyticsManager;
}
namespace engine {
class App;
class Random;
}  // namespace engine
namespace framework {
struct IDataService;
struct UnloadLevel;
}  // namespace framework

namespace app {

ENUM(AbTestGroupName, NotRecognized, Coins_3, Coins_6, Video_coins, HungerThirstWithBuff, HungerThirstDownTo50,
     HungerThirstWithIcon, HungerThirstWithIconAndBuff, HungerThirstDefault, NearDeathShow, ClassicDeath,
     DeathNewScreen, IdolOpenSequenced, IdolOpenOneAnimation, AirdropsActive, AirdropsPassive, RecallBroken,
     RegularRecall, New_offer, Old_offers, New_Offer_Discount, With_Icon, Without_Icon, Fast_First_Start,
     Ordinal_First_Start, With_subscription_One_Screen, With_subscription_Three_Screens, With_pro_version,
     TeleportRecallBroken, SubscriptionCross35, SubscriptionCross50, SubscriptionCross65, SubscriptionCross80,
     EarlyStarterPack, NormalStarterPack)

struct AbTestGroupValue {
    AbTestGroupName Name = AbTestGroupName::NotRecognized;
    int Percent = 0;  // how many of a hundred players get it
    FIELDS(Name, Percent)
};
struct AbTestValue {
    std::string Name;
    bool IsActive = false;
    AbTestGroupName DefaultGroup = AbTestGroupName::NotRecognized;
    std::vector<AbTestGroupValue> Groups;
    FIELDS(Name, IsActive, DefaultGroup, Groups)
};
class AbTestSetting final : public engine::Trackable {
public:
    FIELDS(_tests)
    const std::vector<AbTestValue>& Tests() const { return _tests; }
    const AbTestValue* Find(const std::string& name) const;

private:
    std::vector<AbTestValue> _tests;
};

struct AbTestSaveValue {
    std::string Name;
    AbTestGroupName MyGroup = AbTestGroupName::NotRecognized;
    FIELDS(Name, MyGroup)
};

class AbTestManager final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "AbTest.New.Key";  // the game's version stands behind it

    AbTestManager(framework::IDataService& dataService, AbTestSetting& setting, ads::AnalyticsManager& analyticsManager,
                  framework::UnloadLevel& unloadLevel, engine::App& app, engine::Random& random);
    AbTestGroupName GetGroupForTest(const std::string& name) const;
    void NextTest(const std::string& name);  // into the next group
    void Init() { RemoveInactive(), DefineGroupForNew(); }

private:
    void Load();
    void RemoveInactive();
    void DefineGroupForNew();
    AbTestGroupName GetRandomGroup(const AbTestValue& test);
    void SendAnalytics();
    void Save();

    framework::IDataService& _dataService;
    AbTestSetting& _setting;
    ads::AnalyticsManager& _analyticsManager;
    framework::UnloadLevel& _unloadLevel;
    engine::Random& _random;
    const std::string _key;
    std::vector<AbTestSaveValue> _startedTests, _plannedSendAnalytics;
};

}  // namespace app
