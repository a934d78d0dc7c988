#pragma once
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace building {

// Tells whether the preview of a piece touches what is in its way.
class PreviewTrigger final : public engine::Component, public engine::ITouch {
public:
    void AddExpectLayer(const std::string& layer) { _expectLayers = _expectLayers | engine::Layers{layer}; }
    void AddExpectTag(const std::string& tag) { _expectTags.push_back(tag); }  // part of a tag or an object's name

    bool IsExpected(const engine::SceneObject& other) const;
    bool IsCollide() const { return _isCollide; }  // with anything that wasn't expected
    const std::string& CollideTag() const { return _collideTag; }

private:
    void OnStay(engine::Collider& other) override;
    void FixedUpdate() override;
    void OnDisable() override { _isCollide = _isTouched = false; }

    engine::Layers _expectLayers;
    std::vector<std::string> _expectTags{"NonStop"};  // what never stands in the way
    std::string _collideTag;
    bool _isCollide = false, _isTouched = false;  // touched: in this step
};

}  // namespace building
