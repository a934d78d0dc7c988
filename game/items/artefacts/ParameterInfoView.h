#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

#include <string>

namespace engine {
class Group;
class Image;
class Text;
}  // namespace engine

namespace items {

struct WindowView;

// A row about something that counts in a fight.
class ParameterInfoView : public engine::Component {
public:
    FIELDS(_valueText, _addValueText, _icon)
    void Set(const WindowView& row);
    void SetHint(const std::string& hint);  // told when the row is pressed

protected:
    engine::Ref<engine::Text> _valueText, _addValueText;
    engine::Ref<engine::Image> _icon;
};

class ParameterInfoViewWithText final : public engine::Component {
public:
    FIELDS(_name, _valueText, _icon)
    void Set(const std::string& value, const std::string& image, const std::string& name);

private:
    engine::Ref<engine::Text> _name, _valueText;
    engine::Ref<engine::Image> _icon;
};

// Counts step by step to its new value, and shows then whether that is more or less.
class ParameterInfoViewForReroll final : public ParameterInfoView {
public:
    MEMBER_ENUM(UpDownTypes, No, Up, Down)
    FIELDS_AFTER(ParameterInfoView, _up, _down, _upDownGroup, _countPerSecond)
    void SetUpDown(UpDownTypes type);
    void SetWithCount(int oldValue, int newValue);

private:
    void Update() override;
    engine::Ref<engine::SceneObject> _up, _down;
    engine::Ref<engine::Group> _upDownGroup;
    float _countPerSecond = 0.25f;  // seconds for a step
    int _oldValue = 0, _newValue = 0;
    double _nextTime = 0;
    bool _needUpDown = false;
};

}  // namespace items
