#pragma once
#include "engine/time/Tween.h"
#include "game/markers/scene/AbstractListenMarker.h"

namespace markers {

// A sign with one icon: there is something to take, to read, to do.
class SpriteMarker final : public AbstractListenMarker {
public:
    FIELDS_AFTER(AbstractListenMarker, _icon, _bg, _time, _timeStick)
    void SetIcon(const std::string& sprite) override;
    void SetMaterial(const std::shared_ptr<engine::Material>& material) override;
    bool PostLookAt(engine::Vector3 direction, float sqrDistance, engine::Vector3 screenPoint) override;

private:
    void Animate(bool on) override;
    engine::Ref<engine::SpriteRenderer> _icon, _bg;
    float _time = 0.2f, _timeStick = 1;  // seconds: to fade, and for the stick to grow
    engine::Tween _sequence;
};

}  // namespace markers
