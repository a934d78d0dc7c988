#pragma once
#include "game/ui/widgets/UISimpleButton.h"

namespace markers {

// A button at the screen's border, towards a thing that lies out of view. Nobody uses it.
class AdditionalMarkerForInvisible final : public ui::UISimpleButton {
public:
    struct NamedIcon {
        std::string Marker, Icon;
        FIELDS(Marker, Icon)
    };
    FIELDS_AFTER(ui::UISimpleButton, _image, _icons)
    void Follow(const std::string& marker, engine::Transform& thing);

private:
    void LateUpdate() override;
    engine::Ref<engine::Image> _image;
    std::vector<NamedIcon> _icons;
    engine::Ref<engine::Transform> _thing;
};

}  // namespace markers
