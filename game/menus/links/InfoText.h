#pragma once
#include "engine/gui/PointerEvents.h"

#include <string>
#include <string_view>

namespace engine {
class Device;
class Text;
}  // namespace engine

namespace menus {

// Beside a Text: what stands in brackets leads to a page, the first to the terms of use, the second to the privacy
// policy. "Read the [terms] and the [privacy policy]."
class InfoText final : public engine::Component, public engine::IPointerClick {
public:
    void Inject(engine::Device& device) { _device = &device; }
    void Describe(engine::Fields&) {}
    static std::string WithLinks(std::string_view text);  // a last bracket without a partner is dropped
    void OnPointerClick(engine::PointerEvent& event) override;

private:
    void Awake() override;
    void LateUpdate() override;  // the language changes the words
    engine::Ref<engine::Text> _text;
    engine::Device* _device = nullptr;
};

}  // namespace menus
