#include "game/assembly/save/SaveWarnings.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/Installer.h"
#include "engine/storage/KeyValueStore.h"
#include "engine/time/Clock.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/startup/LoadingSignals.h"
#include "game/building/pieces/BuildingData.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/alerts/AlertData.h"
#include "game/ui/alerts/AlertSignals.h"

namespace assembly {
namespace {

template <class T>
bool CanBeRead(const engine::KeyValueStore& store, const std::string& key) {
    T value;
    return !store.Has(key) || engine::FromJson(store.Get(key), value);
}

// The player, and what he has built on his rafts. Any other text that is damaged costs only what it held.
bool IsWhole(const engine::KeyValueStore& store) {
    bool isWhole = CanBeRead<app::PlayerJson>(store, "player.data");
    for (const std::string& key : store.Keys())
        if (key.starts_with("save.data.list.new.build.Raft"))
            isWhole &= CanBeRead<building::BuildingList<building::NewBuildValue>>(store, key);
    return isWhole;
}

}  // namespace

SaveWarnings::SaveWarnings(SaveWarningsNeeds needs) : SaveWarningsNeeds(needs) {
    _loadingEnd.Listen(this, &SaveWarnings::OnLoaded);
    _store.Refusing.Listen(this, &SaveWarnings::OnRefusing);
}

void SaveWarnings::OnLoaded() {
    _store.KeepCopy();
    if (_store.IsRefusing()) OnRefusing(true);
    const std::int64_t taken = std::exchange(_store.TakenFrom, 0);
    if (const auto ticks = engine::Date::FromUnix(taken); taken && ticks)
        Tell(engine::Format(_localization.Get("Alerts.SaveDamaged"), engine::Date::Of(_clock.ToLocal(*ticks))));
}
void SaveWarnings::OnRefusing(bool refuses) {
    Tell(_localization.Get(refuses ? "Alerts.DiskFull" : "Alerts.DiskFree"));
}
void SaveWarnings::Tell(const std::string& text) {
    _alertsShow.Fire({.Uid = "Save",
                      .Type = ui::AlertTypes::First,
                      .Priority = 9,
                      .Time = 8,
                      .LocalizationTxt = text,
                      .Icon = "Chest"});
}

// Decides, before any service reads the save, which one the game goes on with: no two records tell of different days.
class SaveChoiceInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        GetContainer().BeforeStart([](engine::Container& container) {
            auto& store = container.Resolve<engine::KeyValueStore>();
            if (!IsWhole(store)) store.TakeCopy();
        });
    }
};

class SaveWarningsInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<SaveWarnings>().AtStart(); }
};

}  // namespace assembly

SERVICE(assembly::SaveWarnings)
INSTALLER(assembly::SaveChoiceInstaller)
INSTALLER_OF("Game", assembly::SaveWarningsInstaller)
