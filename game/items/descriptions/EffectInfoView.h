#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"

#include <string>

namespace engine {
class Image;
class Text;
}  // namespace engine

namespace items {

// One figure about a thing: a label, a value and its sign.
class EffectInfoView final : public engine::Component {
public:
    FIELDS(_descrText, _valueText, _icon)
    void Set(const std::string& label, const std::string& value, const std::string& image);
    void Set(const std::string& value, const std::string& image);
    void Set(const std::string& value);
    void Set(int value) { Set(std::to_string(value)); }
    void Show(bool on) { Object().SetActive(on); }

private:
    engine::Ref<engine::Text> _descrText, _valueText;
    engine::Ref<engine::Image> _icon;
};

}  // namespace items
