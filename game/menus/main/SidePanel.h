#pragma once
#include "engine/time/Tween.h"
#include "game/ui/windows/Panels.h"

#include <vector>

namespace engine {
class Group;
class Image;
}  // namespace engine
namespace ui {
class UISimpleButton;
}

namespace menus {

struct SocialPage;

// A button that leads to one of the pages where players meet.
class SocialButton final : public engine::Component {
public:
    FIELDS(_icon, _button)
    void Set(const SocialPage& page);
    void Listen(engine::Callback<const SocialPage&> click);
    void Unlisten();

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<ui::UISimpleButton> _button;
    const SocialPage* _page = nullptr;  // of the table
};

class SidePanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _template, _container, _group)
    void Add(const SocialPage& page);
    void Listen(const engine::Callback<const SocialPage&>& click);
    void Unlisten() override;
    void PlayAnimation();

private:
    engine::Ref<SocialButton> _template;
    engine::Ref<engine::SceneObject> _container;
    engine::Ref<engine::Group> _group;
    std::vector<engine::Ref<SocialButton>> _socials;
    engine::Tween _appearing;
};

}  // namespace menus
