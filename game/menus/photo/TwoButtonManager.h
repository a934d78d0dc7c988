#pragma once
#include "game/ui/windows/WindowManager.h"

#include <functional>
#include <memory>

namespace engine {
class Image;
struct Sprite;
}  // namespace engine
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace menus {

class TwoButtonView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _share, _save, _close, _picture, _hint)
    void Listen(engine::Callback<> onShare, engine::Callback<> onSave, engine::Callback<> onClose);
    void Unlisten() override;
    void SetImage(std::shared_ptr<engine::Sprite> picture);
    void ShowHint();  // tells that the picture was saved

private:
    engine::Ref<ui::UISimpleButton> _share, _save, _close;
    engine::Ref<engine::Image> _picture;
    engine::Ref<engine::Animator> _hint;
};

struct TwoButtonManagerData {
    std::shared_ptr<engine::Sprite> Sprite;
    engine::Callback<> OnShare;
    std::function<bool()> OnSave;  // answers whether the picture was saved
};

// Shows a picture that can be shared or saved.
class TwoButtonManager final
    : public engine::Extends<ui::WindowManager<TwoButtonView>, ui::IPopUp, ui::IOpen<TwoButtonManagerData>> {
public:
    using Data = TwoButtonManagerData;
    explicit TwoButtonManager(TwoButtonView* view) : Extends(view) {}
    void Open(Data data) override;
    void Listen() override;

private:
    void OnSave();
    Data _data;
};

}  // namespace menus
