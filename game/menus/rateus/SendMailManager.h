#pragma once
#include "engine/time/Value.h"
#include "engine/web/Web.h"
#include "game/ui/windows/WindowManager.h"

#include <array>
#include <string>
#include <vector>

namespace engine {
class App;
class Device;
class Resources;
class TextInput;
}  // namespace engine
namespace ui {
class UICheckButton;
class UISimpleButton;
}  // namespace ui

namespace menus {

ENUM(Complaint, Graphics, Gameplay, Errors, Interface, Other)

class SendMailWindow final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _send, _close, _variants, _text)
    void Listen(engine::Callback<> onSend, engine::Callback<> onClose, engine::Callback<int> onCheck,
                engine::Callback<std::string> onText);
    void Unlisten() override;
    void Check(int variant, bool on);

private:
    engine::Ref<ui::UISimpleButton> _send, _close;
    std::vector<engine::Ref<ui::UICheckButton>> _variants;  // a complaint each
    engine::Ref<engine::TextInput> _text;
    engine::Handle _writing;
};

struct SendMailManagerNeeds {
    using FromContainer = void;
    engine::Web& _web;
    engine::App& _app;
    engine::Device& _device;
    engine::Resources& _resources;
};

// A letter to us: some ticks and a few words. What was ticked is there again as long as the scene lasts.
class SendMailManager final : public engine::Extends<ui::WindowManager<SendMailWindow>, ui::IPopUp>,
                              SendMailManagerNeeds {
public:
    SendMailManager(SendMailWindow* view, SendMailManagerNeeds needs) : Extends(view), SendMailManagerNeeds(needs) {}
    void Listen() override;

private:
    void OnSend();
    void Set(Complaint complaint, bool on);
    engine::WebFields Form() const;
    std::array<bool, 5> _states{};
    std::string _otherString;
};

}  // namespace menus
