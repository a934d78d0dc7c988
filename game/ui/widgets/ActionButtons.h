#pragma once
// Buttons with a behaviour of their own.

#include "game/ui/widgets/UISimpleButton.h"

namespace app {
struct StatisticsAdd;
}
namespace engine {
class AudioClip;
class Image;
class Text;
}  // namespace engine
namespace world {
class AudioPlayer;
}

namespace ui {

// Clicks at every release, wherever the finger is by then.
class UIButton final : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton)
    void OnPointerUp(engine::PointerEvent& event) override;
};

class UIButtonForMainScreenPanel : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton, _scale, _time)
    using UISimpleButton::Listen;
    void Listen(engine::Callback<> click) override;

private:
    float _scale = 0.9f, _time = 0.1f;
};

// Repeats its action while it is held; a short press clicks.
class UIPressAndHoldButton final : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton, _startHoldTime)
    void ListenOnHold(engine::Callback<> onHold, float period);
    void OnPointerDown(engine::PointerEvent& event) override;
    void OnPointerUp(engine::PointerEvent& event) override;

private:
    void Update() override;
    void OnDisable() override { _pressed = false, UISimpleButton::OnDisable(); }
    float _startHoldTime = 0.2f, _period = 0;
    engine::Callback<> _onHold;
    bool _pressed = false, _oneTimeMakeAction = false;
    double _nextTime = 0;
};

// Is locked for some real seconds after a click, and counts them.
class ButtonWithWaitTimer final : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton, _timer, _enabledState, _disabledState, _timerText, _enabled)
    void Click() override;
    void SetTimer();

private:
    void Start() override { Show(); }
    void Update() override;
    void Show();
    int _timer = 0, _pauseUpdate = 0;
    engine::Ref<engine::SceneObject> _enabledState, _disabledState;
    engine::Ref<engine::Text> _timerText;
    bool _enabled = true;
    double _timerCounter = 0;
};

// Two buttons that open the pages with the game's rules, also while they are blocked. The addresses are a setting:
// content/tables/Links.json.
class EULAButton final : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton)
    void Click() override;
};
class PrivacyButton final : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton)
    void Click() override;
};

class StatisticsButton final : public UISimpleButton {
public:
    StatisticsButton() { _pressScale = 0.95f, _pressTime = 0.05f; }
    void Inject(app::StatisticsAdd* statisticsAdd) { _statisticsAdd = statisticsAdd; }
    FIELDS_AFTER(UISimpleButton, _sendKey)
    void Click() override;

private:
    std::string _sendKey;
    app::StatisticsAdd* _statisticsAdd = nullptr;
};

// A button that stands in the world.
class UISurfaceButton final : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton)
    void Move(engine::Vector3 point);  // keeps its height
    void Show(bool on);
};

// Plays a sound at each release. It neither shrinks nor can be blocked.
class UIAudioButton final : public engine::Component, public engine::IPointerDown, public engine::IPointerUp {
public:
    FIELDS(_onClickSound)
    void Inject(world::AudioPlayer* audioPlayer) { _audioPlayer = audioPlayer; }
    void Listen(engine::Callback<> click) { _callback = std::move(click); }
    void Listen(engine::Callback<> click, UISimpleButton::Press press);
    template <class T>
    void Listen(engine::Callback<T> click, T argument) {
        _callback = {this, [click, argument] { click(argument); }};
    }
    void Unlisten();
    void OnPointerDown(engine::PointerEvent& event) override { _press(true, &event); }
    void OnPointerUp(engine::PointerEvent& event) override;

private:
    std::shared_ptr<engine::AudioClip> _onClickSound;
    engine::Callback<> _callback;
    UISimpleButton::Press _press;
    world::AudioPlayer* _audioPlayer = nullptr;
};

struct IWorldButton {
    virtual ~IWorldButton() = default;
    virtual void OnClick() = 0;
};
class UIWorldButton final : public engine::Component, public IWorldButton {
public:
    void Listen(engine::Callback<> onClick) { _onClick = std::move(onClick); }
    void Unlisten() { _onClick = {}; }
    void OnClick() override { _onClick(); }

private:
    engine::Callback<> _onClick;
};

class UITabSwitch final : public engine::Component, public engine::IPointerDown, public engine::IPointerUp {
public:
    FIELDS(_uid, _name, _mark, _highlight, _ordinary)
    const std::string& Uid() const { return _uid; }
    void Listen(engine::Callback<const std::string&> onClick) { _onClick = std::move(onClick); }
    void Unlisten() { _onClick = {}; }
    void CheckSwitch(const std::string& uid) { Show(uid == _uid); }
    void OnPointerDown(engine::PointerEvent&) override {}
    void OnPointerUp(engine::PointerEvent&) override;

private:
    void Show(bool chosen);
    std::string _uid;
    engine::Ref<engine::Text> _name;
    engine::Ref<engine::SceneObject> _mark;  // shown while it is chosen; may be missing
    engine::Color _highlight, _ordinary;
    engine::Callback<const std::string&> _onClick;
};

// A row of tabs. Without a list of switches it takes those below its object.
class UITabSwitchGroup final : public engine::Component {
public:
    FIELDS(_switches)
    void Listen(const engine::Callback<const std::string&>& onClick);
    void Unlisten();
    void SetSwitch(const std::string& type);

private:
    void Awake() override;
    std::vector<engine::Ref<UITabSwitch>> _switches;
};

}  // namespace ui
