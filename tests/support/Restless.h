#pragma once
// Somebody who does at random whatever he can. A test says what that is, and what must hold whatever he did. The same
// seed gives the same life; another one, and more steps, look further.

#include "engine/gui/Slider.h"
#include "engine/scene/Scenes.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/startup/Loading.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <random>

struct Restless : AfterStory {
    explicit Restless(unsigned seed, engine::PlayOptions options = {.Scene = "Game"})
        : AfterStory(std::move(options), {.Burrower = true, .Enemies = true}), _chance(seed) {}
    int Any(std::size_t count) { return static_cast<int>(_chance() % count); }
    std::string Did;  // lately, for who reads of a fault

    bool IsInGame() {  // and not in the menu, nor on the way
        return GetWorld().Get<engine::Scenes>().Active().Name() == "Game" && !Get<app::Loading>().Object().Active();
    }
    bool IsDead() { return Get<app::PlayerManager>().IsDead(); }
    int Windows() { return Get<ui::WindowsController>().OpenWindows(); }  // the HUD is one

    // Any button or slider that shows, now and then twice. A long list of them counts once.
    void PressAny() {
        std::map<std::string, std::vector<const engine::SceneObject*>> groups;
        const auto add = [&groups](const auto& controls) {
            for (const engine::Component* each : controls) {
                const std::string path = each->Object().Path();
                if (each->Object().ActiveInScene()) groups[path.substr(0, path.rfind('/'))].push_back(&each->Object());
            }
        };
        add(GetWorld().FindAll<ui::UISimpleButton>());
        add(GetWorld().FindAll<engine::Slider>());
        if (groups.empty()) return;
        const auto& [path, group] = *std::next(groups.begin(), Any(groups.size()));
        const engine::SceneObject& control = *group[Any(group.size())];
        Did += path + "/" + control.Name() + "; ";
        const engine::Vector2 place = engine::Finger::PlaceOf(control);
        Finger().Tap(place);
        if (!Any(4)) Frames(Any(3)), Finger(1).Tap(place);
    }

    // Takes what is offered to the dead and closes what is open, until nothing more comes.
    bool FindsBack() {
        int calm = 0;
        for (int seconds = 0; calm < 4 && seconds < 90; ++seconds) {  // a death takes a moment
            Seconds(1);
            if (GetProgram().Over()) Quit(), Start();
            calm = IsInGame() && !IsDead() && Windows() == 1 && IsOpen("UIControll/Settings") ? calm + 1 : 0;
            if (calm) continue;
            if (Windows() == 1 && IsOpen("MainScreen2")) Tap("MainScreen2/Panels/Play");
            for (const char* way :
                 {"StatisticsWindow/Free/Go", "StatisticsWindow2/Free/Go", "NearDeathPopup/Main/Close",
                  "ReplacePanel/Cancel", "PrivacyUpdateWindow/Main/Buttons/Accept"})
                if (IsOpen(way)) Tap(way);
            if (Windows() > 1) PressBack();
        }
        return calm == 4;
    }

private:
    std::mt19937 _chance;
};
