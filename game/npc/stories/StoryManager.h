#pragma once
// Picture books: a header, and steps with a text and a picture each. Nothing asks for one yet, so its installer joins no
// scene.

#include "game/framework/routines/Stepables.h"
#include "game/framework/tables/Table.h"
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace app {
struct ScreenStateChange;
}
namespace engine {
class Clock;
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace npc {

struct StoryStart : engine::Signal<std::string /*uid*/> {};

struct Storie {
    struct Step {
        std::string Uid, Icon;
        FIELDS(Uid, Icon)
    };
    std::string Uid;  // also the domain of its texts: "Flood.Header", "Flood.Step00"
    std::vector<Step> Steps;
    FIELDS(Uid, Steps)
};
class Stories final : public engine::Trackable {
public:
    FIELDS(_stories)
    const Storie* GetStorie(const std::string& uid) const;

private:
    std::vector<Storie> _stories;
};

// Opens a story once the player has looked at the open world for a moment.
class StoryManager final : public engine::Implements<framework::IStepable> {
public:
    static constexpr float TimePeriod = 1.5f;  // seconds

    StoryManager(StoryStart& start, app::ScreenStateChange& onStateChange, ui::WindowsController& windows,
                 engine::Clock& clock);
    bool IsPaused() const override;
    void Step() override;

private:
    ui::WindowsController& _windows;
    engine::Clock& _clock;
    bool _isOpenWorld = true;  // he looks at it
    std::string _story;        // that waits
    float _timer = 0;
};

class StorieWindowView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _header, _text, _icon, _close, _next, _continue)
    void Refresh(const std::string& header, const std::string& text, const std::string& icon, bool isLast);
    void Listen(engine::Callback<> onNext, engine::Callback<> onClose);
    void Unlisten() override;

private:
    engine::Ref<engine::Text> _header, _text;
    engine::Ref<engine::Image> _icon;
    engine::Ref<ui::UISimpleButton> _close, _next, _continue;
};

class StorieWindowManager final
    : public engine::Extends<ui::WindowManager<StorieWindowView>, ui::IOpen<std::string>, ui::IPopUp> {
public:
    StorieWindowManager(StorieWindowView* view, framework::LocalizationManager& localization, Stories& stories)
        : Extends(view), _localization(localization), _stories(stories) {}
    void Open(std::string uid) override;
    void Listen() override;

private:
    void ShowStep();
    void OnNext();
    framework::LocalizationManager& _localization;
    Stories& _stories;
    const Storie* _currentStorie = nullptr;
    std::size_t _currentStep = 0;
};

}  // namespace npc
