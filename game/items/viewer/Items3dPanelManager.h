#pragma once
#include "game/framework/controls/JoysPlayer.h"
#include "game/ui/windows/Panels.h"

#include <memory>
#include <string>
#include <vector>

namespace actions {
class UITouchpad;
}
namespace engine {
class Group;
class Text;
class Texture;
class TextureImage;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace ui {
class UISimpleButton;
}

namespace items {

class Item3dController;
class Item3dView;
class Items3dData;

class ItemParameterView final : public engine::Component {
public:
    FIELDS(_name, _value)
    void Set(const std::string& name, int value);

private:
    engine::Ref<engine::Text> _name, _value;
};
class ItemCharacteristicView final : public engine::Component {
public:
    FIELDS(_title, _description, _parametersContainer, _parameters)
    void Set(const std::string& title, const std::string& description);
    void SetParametersActive(bool on);
    void SetParameter(std::size_t index, const std::string& name, int value);

private:
    engine::Ref<engine::Text> _title, _description;
    engine::Ref<engine::SceneObject> _parametersContainer;
    std::vector<engine::Ref<ItemParameterView>> _parameters;
};

class Items3dPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _title, _leftButton, _rightButton, _uiTouchpad, _characteristic, _canvasGroup,
                 _4x3ItemImage, _16x9ItemImage, _switchTime)
    void Attach(engine::Transform& parent) override;
    void Listen(engine::Callback<> left, engine::Callback<> right, framework::IJoypad::AxisListener moveX);
    void Unlisten() override;
    void SetTexture(const std::shared_ptr<engine::Texture>& texture);
    void SetTitle(const std::string& title);
    void DoTextFade(bool show);
    ItemCharacteristicView& Characteristic() { return *_characteristic; }
    float SwitchTime() const { return _switchTime; }

private:
    engine::Ref<engine::Text> _title;
    engine::Ref<ui::UISimpleButton> _leftButton, _rightButton;
    engine::Ref<actions::UITouchpad> _uiTouchpad;
    engine::Ref<ItemCharacteristicView> _characteristic;
    engine::Ref<engine::Group> _canvasGroup;
    engine::Ref<engine::TextureImage> _4x3ItemImage, _16x9ItemImage;
    float _switchTime = 1;
};

// Shows things of the game while the player waits: a swipe turns one, the buttons bring the next.
class Items3dPanelManager final : public ui::PanelManager<Items3dPanel> {
public:
    Items3dPanelManager(Items3dPanel* panel, Item3dController& controller, framework::LocalizationManager& localization,
                        Items3dData& data)
        : PanelManager(panel), _item3dController(controller), _localizationManager(localization), _data(data) {}
    std::string Uid() const override { return "Item3dPanelManager"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;

private:
    void OnLeftClick();
    void OnRightClick();
    void OnMoveX(float delta);
    void OnSwitch(Item3dView& item);
    Item3dController& _item3dController;
    framework::LocalizationManager& _localizationManager;
    Items3dData& _data;
};

}  // namespace items
