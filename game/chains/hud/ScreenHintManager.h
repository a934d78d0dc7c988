#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"
#include "game/chains/hud/ScreenHintSignals.h"

namespace actions {
class HelperRaycast;
class Movement;
class MovementController;
class UIHudControlsPanel;
}  // namespace actions
namespace app {
struct ItemsRefresh;
struct OpenWindow;
struct StatisticsAdd;
}  // namespace app
namespace craft {
class CraftCounterService;
class RecipesState;
}  // namespace craft
namespace engine {
class Clock;
class Keys;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class PlayerBackpacksManager;
}
namespace markers {
class InteractivePointFocusValidation;
}
namespace npc {
class ModernDialogSmallWindowManager;
}
namespace quests {
class ConditionQuestHintManager;
struct IShowQuestPoint;
}  // namespace quests
namespace stations {
class StationManager;
class Stations;
struct StationRecipe;
}  // namespace stations
namespace ui {
class WindowsController;
}

namespace chains {

class PlayerFightChecker;
class ScreenHintView;

struct ScreenHintManagerNeeds {
    using FromContainer = void;
    ShowScreenHint& _show;
    HideScreenHint& _hide;
    framework::LocalizationManager& _localization;
    app::StatisticsAdd& _statisticsAdd;
    app::OpenWindow& _openWindow;
    ui::WindowsController& _windows;
    actions::MovementController& _movement;
    actions::Movement& _body;
    markers::InteractivePointFocusValidation& _points;
    PlayerFightChecker& _fight;
    actions::HelperRaycast& _aim;
    actions::UIHudControlsPanel& _controls;
    engine::Clock& _clock;
    engine::Keys& _keys;
    craft::RecipesState& _recipes;
    craft::CraftCounterService& _counter;
    items::PlayerBackpacksManager& _backpacks;
    stations::Stations& _stations;
    stations::StationManager& _owned;
    app::ItemsRefresh& _itemsRefresh;
    npc::ModernDialogSmallWindowManager& _story;
    quests::IShowQuestPoint& _questPoints;
    quests::ConditionQuestHintManager& _questCard;
};

// Hangs a hint over the open world: under every window, and back when that has closed. While it shows a gesture it
// tells the statistics "movedCamera" or "movedPlayer" once the player has made it, and had time to read.
class ScreenHintManager final : public engine::Implements<engine::ILateTickable>, ScreenHintManagerNeeds {
public:
    ScreenHintManager(ScreenHintView* view, ScreenHintManagerNeeds needs);
    void LateTick() override;
    const std::vector<std::string>& WantedThings() const { return _value.Made; }  // by the present hint
    const std::string& AskedPlace() const;  // as a lesson says, else the quest that he follows, else advice
    bool AsksUp() const;                    // he stands below, and has to go back up first
    bool IsLesson() const;                  // other hints only advise, for hours beside a quest

private:
    // What the player changes, seen from the raft that carries him.
    struct Pose {
        engine::Vector3 Position, Ahead;
        float Pitch = 0;
    };
    // What the hint says now: how to get to where its task can be done, what the task lacks, or the task itself.
    enum class Says { Task, GoUp, GoUpFromElsewhere, GoDown, MakePiece, TaskWithParts };
    Says Now() const;
    Pose GetPose() const;
    bool HasMoved(const Pose& before, const Pose& now) const;
    void OnShow(const ScreenHintOpenValue& value);
    void OnHide();
    void CountThings();
    bool IsHeeded();
    void Write();        // in the player's language
    void ShowGraphic();  // none where it would point at nothing
    void CountGesture();

    const engine::Ref<ScreenHintView> _view;
    ScreenHintOpenValue _value;
    const stations::StationRecipe* _work = nullptr;  // by which a station makes what he is asked for
    Says _says = Says::Task;
    bool _isShown = false, _isMoving = false, _isCovered = false, _hasParts = false, _isCarried = false;
    bool _lacksLoad = false;  // what they make that of: he may be below to fetch it
    bool _waits = false;      // advice for elsewhere that came while he is below
    bool _wasBelow = false, _isAbove = false;
    Pose _pose;
    double _seen = 0, _moved = 0;  // seconds, since it says this
    double _heededUntil = 0;       // the game's time
};

}  // namespace chains
