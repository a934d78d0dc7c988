#pragma once
// Shows for a moment what came in: fire ScreenMessage.

#include "game/ui/windows/Panels.h"

namespace app {
struct ScreenMessage;
}
namespace engine {
class Animator;
class Image;
class SceneObject;
class Text;
}  // namespace engine

namespace player {

struct ItemAdd;
struct SplashSub;

class SubMessage final : public engine::Component {
public:
    FIELDS(_icon, _background, _lable)
    void Set(const SplashSub& sub);

private:
    engine::Ref<engine::Image> _icon, _background;
    engine::Ref<engine::Text> _lable;
};

class SplashView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _animItem, _itemImage, _itemTitle, _itemDescription, _messages)
    void ShowItemGet(const ItemAdd& item, bool isLevelUp);  // a new level has its own moment first
    bool IsAnimate() const;

private:
    engine::Ref<engine::Animator> _animItem;
    engine::Ref<engine::Image> _itemImage;
    engine::Ref<engine::Text> _itemTitle;
    engine::Ref<engine::SceneObject> _itemDescription;
    std::vector<engine::Ref<SubMessage>> _messages;
};

class SplashPanelManager final : public ui::PanelManager<SplashView> {
public:
    SplashPanelManager(SplashView* view, app::ScreenMessage& screenMessage);
    std::string Uid() const override { return "Splash"; }
    void Listen() override {}

private:
    void OnMessage(const ItemAdd& item);
};

}  // namespace player
