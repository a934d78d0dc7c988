#pragma once
#include "engine/container/Container.h"
#include "engine/container/Requests.h"
#include "engine/scene/Component.h"
#include "game/npc/dialogs/ModernDialogWindowValue.h"

#include <optional>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct OpenWindow;
struct StatisticsAdd;
}  // namespace app
namespace engine {
class BackKey;
class Clock;
class Group;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace markers {
class InteractivePointFocusValidation;
}
namespace player {
class HudSight;
class LevelUp;
}  // namespace player
namespace ui {
class UISimpleButton;
struct WindowOpenedWithType;
}  // namespace ui
namespace world {
struct OpenGlobalMapSignal;
}

namespace npc {

class RunningTextView;

class ModernDialogSmallWindowView final : public engine::Component {
public:
    FIELDS(_nameText, _mainText, _closeButton, _canvasGrp, _normalBlock, _mapBlock, _mapButton)
    void Listen(engine::Callback<> onClose, engine::Callback<> onMap);
    void ShowText(const std::string& who, const std::string& text, engine::Callback<> onEnd);
    void ShowMap();
    void Fade(float seconds);
    void Hide();

private:
    void Show(bool isMap);
    engine::Ref<engine::Text> _nameText;
    engine::Ref<RunningTextView> _mainText;
    engine::Ref<ui::UISimpleButton> _closeButton, _mapButton;
    engine::Ref<engine::Group> _canvasGrp;
    engine::Ref<engine::SceneObject> _normalBlock, _mapBlock;
};

struct ModernDialogSmallWindowManagerNeeds {
    using FromContainer = void;
    framework::LocalizationManager& _localization;
    app::StatisticsAdd& _statisticsAdd;
    player::HudSight& _sight;
    world::OpenGlobalMapSignal& _openGlobalMapSignal;
    ui::WindowOpenedWithType& _windowOpenedWithType;
    app::OpenWindow& _openWindow;
    ads::AnalyticsRaft& _analyticsRaft;
    player::LevelUp* _levelUp;
    engine::Clock& _clock;
    engine::BackKey& _backKey;
    engine::Lazy<markers::InteractivePointFocusValidation> _points;
};

// The banner over the open world: it types one line, waits, and fades. Below a window, a film or the card of a new level
// it rests, and its time with it. A line of the character "Map" has a button to the world map, and stays until the player
// has opened that; it makes way for a card that he reads. However the last line of a dialog goes, it tells that the
// dialog has ended.
class ModernDialogSmallWindowManager final : public engine::Implements<engine::ITickable>,
                                             ModernDialogSmallWindowManagerNeeds {
public:
    static constexpr float PAUSE_TIME = 3, PAUSE_TIME_MAP = 0.25f, FADE_TIME = 1.3f;  // seconds

    ModernDialogSmallWindowManager(ModernDialogSmallWindowView* view, ModernDialogSmallWindowManagerNeeds needs);
    void Open(const ModernDialogWindowValue& line);  // now, or when he can read it
    void Withdraw(const std::string& uid);           // what it asks for is done before anybody could read it
    bool CallsToMap() const;                         // its large button is there
    bool IsSpeaking() const { return _newValue || (_value && !IsMap()); }
    void Tick() override;

private:
    using Line = std::optional<ModernDialogWindowValue>;
    float RestToRead() const;
    bool IsMap() const;
    bool IsCovered() const;
    void ShowNow();
    void BeginClose(float pause);
    void CloseFully();
    void Report(const Line& line);

    const engine::Ref<ModernDialogSmallWindowView> _view;
    Line _value, _newValue;  // shown, and the next one
    bool _isClosing = false, _isFade = false;
    bool _isHintThere = false;  // where the way to the map stands
    double _timeShown = 0, _coveredAt = -1;
    double _timePause = 0;  // when it begins to fade
};

}  // namespace npc
