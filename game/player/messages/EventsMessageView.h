#pragma once
// Tells over the HUD what goes on in the world: an event for as long as it lasts, the rest for a while.

#include "engine/core/Fields.h"
#include "engine/core/Life.h"
#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

namespace actions {
enum class ScreenState;
}
namespace app {
struct ScreenStateChange;
}
namespace engine {
class Animator;
class Group;
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
struct UnloadLevel;
}  // namespace framework
namespace items {
struct Item;
}
namespace ui {
struct Pause;
}

namespace player {

ENUM(EventMessageType, None, Start, Finish, Timer, Status, Alert)

class EventsMessageView final : public engine::Component {
public:
    FIELDS(_text1, _text2, _image1, _image2, _duration)
    void Inject(framework::LocalizationManager& localization, app::ScreenStateChange& screenState, ui::Pause& pause,
                framework::UnloadLevel& unloadLevel);

    // "Storm" reads "EventMessage.Storm". A status is "Storm.3", its value behind the text. A text "-" is not shown.
    void OnEvent(const std::string& name, EventMessageType type) { Tell({name, type, {}}); }
    void ToolBroke(const items::Item& item);

private:
    struct Message {
        std::string Name;
        EventMessageType Type = EventMessageType::None;
        std::string Item;  // what broke
    };
    void Awake() override;
    void OnScreenStateChange(actions::ScreenState state);
    void OnWindow(bool isPause);
    void OnLanguage();

    void Tell(const Message& message);
    void Alert(const Message& message);
    void AfterAlert();
    std::string TextOf(const Message& message) const;
    void ShowText(bool isSecond = false);
    void ShowForAWhile();
    void Fade(float alpha, float seconds = 0.5f);

    engine::Ref<engine::Text> _text1, _text2;
    engine::Ref<engine::Image> _image1, _image2;  // behind them
    float _duration = 8;
    engine::Ref<engine::Group> _canvasGroup;
    engine::Ref<engine::Animator> _animator;
    framework::LocalizationManager* _localizationManager = nullptr;
    Message _currentMessage, _underAlert;
    actions::ScreenState _currentScreenState{};
    bool _isPause = false;
    engine::Handle _end;
    engine::Tween _fade;
};

}  // namespace player
