#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace engine {
class Group;
}

namespace markers {

ENUM(TextMarkerType, Ordinary, WithItem, WithFuel, Disappear)

// Words that stand in the world. They begin unseen.
class TextMarkerComponent : public engine::Component {
public:
    FIELDS(_uid, Type, _canvasGroup)
    const std::string& Uid() const { return _uid; }
    TextMarkerType Type = TextMarkerType::Ordinary;
    void Show(bool shown, float fadeTime);  // seconds

private:
    void Awake() override;
    std::string _uid;
    engine::Ref<engine::Group> _canvasGroup;
};

// Words that show only in a ring around them: from further off he can't read them, and nearer he has arrived.
class DisappearTextMarkerComponent final : public TextMarkerComponent {
public:
    FIELDS_AFTER(TextMarkerComponent, FarDistance, NearDistance, AppearTime)
    float FarDistance = 22.5f, NearDistance = 7.5f;  // metres
    float AppearTime = 2.5f;                         // seconds
};

}  // namespace markers
