#pragma once
#include "engine/time/Value.h"
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace app {
class PlayerManager;
}
namespace engine {
class TextInput;
}
namespace ui {
class UISimpleButton;
}

namespace menus {

class ChangeNamePopup final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _close, _accept, _cancel, _inputField)
    void Listen(engine::Callback<const std::string&> onAccept, const engine::Callback<>& onClose);
    void Unlisten() override;
    void SetName(const std::string& name);

private:
    void OnChanged(const std::string& text);
    void OnEnded(const std::string& text);

    engine::Ref<ui::UISimpleButton> _close, _accept, _cancel;
    engine::Ref<engine::TextInput> _inputField;
    std::string _prevNick;      // the last text that could be a name, or become one
    std::string _mainPrevNick;  // the name when the popup opened
    engine::Bag _writing;
};

class ChangeNamePopupManager final : public engine::Extends<ui::WindowManager<ChangeNamePopup>, ui::IPopUp> {
public:
    ChangeNamePopupManager(ChangeNamePopup* view, app::PlayerManager& playerManager)
        : Extends(view), _playerManager(playerManager) {}
    void Show() override;
    void Listen() override;

private:
    void OnAccept(const std::string& name);
    void OnClose();
    app::PlayerManager& _playerManager;
};

}  // namespace menus
