#pragma once
#include "engine/gui/PointerEvents.h"

namespace engine {
class Image;
class Random;
class Text;
}  // namespace engine
namespace framework {
enum class Language;
struct ILocalizationLanguage;
}  // namespace framework

namespace menus {

// A banner for one of our other games. Hidden until there is any.
class CrossPromoObject final : public engine::Component, public engine::IPointerClick {
public:
    void Inject(framework::ILocalizationLanguage& language, engine::Random& random);
    FIELDS(_body, _icon, _name)
    void OnPointerClick(engine::PointerEvent&) override { OnClick(); }
    void OnClick();

private:
    void Awake() override;
    void Update() override;
    engine::Ref<engine::SceneObject> _body;
    engine::Ref<engine::Image> _icon;  // may be missing, like the next
    engine::Ref<engine::Text> _name;
    framework::ILocalizationLanguage* _language = nullptr;
    engine::Random* _random = nullptr;
    framework::Language _shownIn{};
    int _app = 0;
};

// Keeps its object in front of others that come while the scene is new.
class ObjectOnTop final : public engine::Component {
public:
    void Describe(engine::Fields&) {}

private:
    void Update() override;
    int _frames = 0;
};

}  // namespace menus
