#pragma once
#include "game/chains/hints/UsefulHintsShow.h"
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace engine {
class Group;
class Image;
class Random;
}  // namespace engine
namespace ui {
class ButtonWithCost;
class UISimpleButton;
}  // namespace ui

namespace chains {

// The hint of one type: what is missing, and the ways to it that it offers.
class UsefulHintsBaseBlock : public engine::Component {
public:
    FIELDS(Type, _dublonButton, _videoButton, _normalButton)
    UsefulHintsType Type = UsefulHintsType::None;

    void Listen(const engine::Callback<>& onVideo, const engine::Callback<>& onDublon,
                const engine::Callback<>& onNormal);
    void UnListen();
    virtual void Show(bool visible);
    void SetPrice(int dublons);
    void SetNormal(bool has);

private:
    engine::Ref<ui::ButtonWithCost> _dublonButton;  // each button may be missing
    engine::Ref<ui::UISimpleButton> _videoButton, _normalButton;
};

class UsefulHintsBlockWithRandomIcon final : public UsefulHintsBaseBlock {
public:
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS_AFTER(UsefulHintsBaseBlock, _iconsName, _icon)
    void Show(bool visible) override;

private:
    std::vector<std::string> _iconsName;
    engine::Ref<engine::Image> _icon;
    engine::Random* _random = nullptr;
};

class UsefulHintsPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel)
    void Listen(engine::Callback<> onVideo, engine::Callback<> onDublon, engine::Callback<> onNormal);
    void Show(UsefulHintsType type, int price = 0, bool hasNormal = false);  // None hides it

private:
    engine::Callback<> _onVideo, _onDublon, _onNormal;
};

}  // namespace chains
