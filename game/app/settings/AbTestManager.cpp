#include "game/app/settings/AbTestManager.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/device/App.h"
#include "engine/scene/Installer.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/framework/storage/IDataService.h"

#include <algorithm>
#include <numeric>

namespace app {
namespace {

class AbTestInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<AbTestSetting>();
        Bind<AbTestManager>().AtStart();
    }
};

}  // namespace

const AbTestValue* AbTestSetting::Find(const std::string& name) const {
    return engine::FindBy(_tests, &AbTestValue::Name, name);
}

AbTestManager::AbTestManager(framework::IDataService& dataService, AbTestSetting& setting,
                             ads::AnalyticsManager& analyticsManager, framework::UnloadLevel& unloadLevel,
                             engine::App& app, engine::Random& random)
    : _dataService(dataService),
      _setting(setting),
      _analyticsManager(analyticsManager),
      _unloadLevel(unloadLevel),
      _random(random),
      _key(SAVE_KEY + app.Version) {
    _unloadLevel.Listen(this, &AbTestManager::SendAnalytics);
    Load();
}

void AbTestManager::Load() {
    if (auto started = _dataService.GetList<AbTestSaveValue>(_key)) _startedTests = std::move(*started);
    Init();
}
void AbTestManager::RemoveInactive() {
    std::erase_if(_startedTests, [this](const AbTestSaveValue& each) {
        const AbTestValue* test = _setting.Find(each.Name);
        return !test || !test->IsActive;
    });
}
void AbTestManager::DefineGroupForNew() {
    for (const AbTestValue& test : _setting.Tests()) {
        if (!test.IsActive || engine::FindBy(_startedTests, &AbTestSaveValue::Name, test.Name)) continue;
        _startedTests.push_back({test.Name, GetRandomGroup(test)});
        _plannedSendAnalytics.push_back(_startedTests.back());
    }
    Save();
}
AbTestGroupName AbTestManager::GetRandomGroup(const AbTestValue& test) {
    const int total = std::accumulate(test.Groups.begin(), test.Groups.end(), 0,
                                      [](int sum, const AbTestGroupValue& each) { return sum + each.Percent; });
    int drawn = total > 0 ? _random.Int(1, total + 1) : 0;
    for (const AbTestGroupValue& each : test.Groups)
        if (each.Percent > 0 && (drawn -= each.Percent) <= 0) return each.Name;
    return test.DefaultGroup;
}
void AbTestManager::SendAnalytics() {
    for (const AbTestSaveValue& each : std::exchange(_plannedSendAnalytics, {}))
        _analyticsManager.Event("ab.test", {{each.Name, engine::ToText(each.MyGroup)}});
    _unloadLevel.Unlisten(this);
}
void AbTestManager::Save() { _dataService.SetList(_key, _startedTests), _dataService.Save(); }

AbTestGroupName AbTestManager::GetGroupForTest(const std::string& name) const {
    if (const AbTestSaveValue* started = engine::FindBy(_startedTests, &AbTestSaveValue::Name, name))
        return started->MyGroup;
    if (const AbTestValue* test = _setting.Find(name)) return test->DefaultGroup;
    engine::LogError("No ab test with name " + name);
    return AbTestGroupName::NotRecognized;
}
void AbTestManager::NextTest(const std::string& name) {
    AbTestSaveValue* started = engine::FindBy(_startedTests, &AbTestSaveValue::Name, name);
    const AbTestValue* test = _setting.Find(name);
    if (!started || !test || test->Groups.empty()) return;
    const auto now = std::find_if(test->Groups.begin(), test->Groups.end(),
                                  [&](auto& each) { return each.Name == started->MyGroup; });
    started->MyGroup =
        (now == test->Groups.end() || now + 1 == test->Groups.end() ? test->Groups.front() : now[1]).Name;
    Save();
}

}  // namespace app

TABLE(app::AbTestSetting, "AbTestSetting")
SERVICE(app::AbTestManager)
INSTALLER(app::AbTestInstaller)
