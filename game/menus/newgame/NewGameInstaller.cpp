// The first installer of the scene "Game". Between the old scene and the new one, when no object and no service of
// either lives, the store forgets the old game. The new one begins and saves in the same frame: the disk holds the one
// or the other, never a mixture.

#include "engine/scene/Installer.h"
#include "engine/storage/KeyValueStore.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/save/SaveFlags.h"
#include "game/framework/scenes/GameWiped.h"
#include "game/menus/newgame/NewGameManager.h"
#include "game/player/record/StartIngridients.h"

#include <algorithm>
#include <map>
#include <span>
#include <string_view>

namespace menus {
namespace {

// Keys that begin so belong to the person who plays.
constexpr std::string_view personal[]{"Settings.All", "IsPermissionShow", "context.shown", "play.started",
                                      "conversions", "game.started.count", "AbTest.New.Key", "my.video.showed",
                                      "hint.show", "shows.", "save.last.events",
                                      // of other games
                                      "crosspromo.", "video.unavailable.counter", "saved.version.crosspomo"};
// A new game keeps these, too.
constexpr std::string_view lasting[]{"save.version.game", "update.", "player.one.buy",
                                     // dublons stay, so what gave them does, too
                                     "last.day.give.money.", "verticalShop.", "cycledShop.", "stop.timers.values",
                                     "save.timer.superbox", "funded.box.already.buy", "dailyRewards",
                                     "onBoarding.current", "dublons.offer.buy", "gunfight.",
                                     "saved.prizes.after.gunfight"};
constexpr std::string_view raft[]{"save.data.list.new.build."};

bool IsOf(std::span<const std::string_view> starts, const std::string& key) {
    return std::ranges::any_of(starts, [&](auto start) { return key.starts_with(start); });
}

void ForgetGame(engine::Container& container) {
    auto& players = container.Resolve<app::PlayerManager>();
    app::PlayerJson player{.IsDie = true, .RespawnType = app::RespawnType::NewGame};
    player.SavedItems.emplace();  // none, but with the list his name is carried over
    if (const app::PlayerJson* old = players.GetPlayerJson()) {
        player.Name = old->Name;
        if (old->Dublon > container.Resolve<player::StartIngridients>().StartDublons())
            NewGameManager::Money = old->Dublon;
    }

    auto& store = container.Resolve<engine::KeyValueStore>();
    for (const std::string& key : store.Keys())
        if (!IsOf(personal, key) && !IsOf(lasting, key)) store.Delete(key);
    store.Set("update.022.done", "1");
    players.SaveData(std::move(player));
}

// Of his game the sandbox has the raft alone: nothing that waits for him, and nothing that could be lost.
void BeginSandbox(engine::Container& container, bool withRaft) {
    auto& store = container.Resolve<engine::KeyValueStore>();
    store.SetTrial(true, [](const std::string& key) { return IsOf(personal, key); });
    for (const std::string& key : store.Keys())
        if (!IsOf(personal, key) && !(withRaft && IsOf(raft, key))) store.Delete(key);
}

// Ends the sandbox, of which only what belongs to the person lasts. True when there was one.
bool EndSandbox(engine::Container& container) {
    auto& store = container.Resolve<engine::KeyValueStore>();
    if (!store.IsTrial()) return false;
    std::map<std::string, std::string> his;
    for (const std::string& key : store.Keys())
        if (IsOf(personal, key)) his[key] = store.Get(key);
    store.SetTrial(false);
    for (const auto& [key, text] : his) store.Set(key, text);
    store.Save();
    return true;
}

class NewGameInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        GetContainer().BeforeStart([](engine::Container& container) {
            using app::SaveFlags;
            const bool isNew = std::exchange(*NewGameManager::IsChosen, false), wasSandbox = EndSandbox(container);
            if (std::exchange(*SaveFlags::SandboxEnds, false)) SaveFlags::SandboxEnabled = false;
            if (SaveFlags::SandboxEnabled)
                BeginSandbox(container, !isNew);
            else if (isNew)
                ForgetGame(container);
            if (isNew || wasSandbox || SaveFlags::SandboxEnabled) container.Resolve<framework::GameWiped>().Fire();
        });
    }
};

// The menu belongs to the real game.
class SandboxEndInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        GetContainer().BeforeStart([](engine::Container& container) {
            if (!std::exchange(*app::SaveFlags::SandboxEnabled, false)) return;
            EndSandbox(container);
            container.Resolve<framework::GameWiped>().Fire();
        });
    }
};

}  // namespace
}  // namespace menus

INSTALLER(menus::NewGameInstaller)
INSTALLER_OF("Map", menus::SandboxEndInstaller)
