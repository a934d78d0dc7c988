#pragma once
#include "engine/time/Tween.h"
#include "game/markers/scene/AbstractSpriteMarker.h"

namespace actions {
class Movement;
}
namespace engine {
class SpriteRenderer;
class Text3D;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace world {
class PersistentSize;
}

namespace markers {

class HudCover;

// A dot with a rim that swells out of it, and from afar the distance: here is something.
class DotMarker : public AbstractSpriteMarker {
public:
    static constexpr int MIN_DISTANCE_TO_SHOW = 3;  // metres, from which it is written: nearer he reaches it

    void Inject(actions::Movement* player, framework::LocalizationManager* localization, const HudCover* hud);
    FIELDS_AFTER(AbstractSpriteMarker, _maxRim, _through, _dot, _rim, _distance, _time, _alpha)

    virtual void LookAt(engine::Vector3 cameraForward, float sqrDistance);
    void SetThrough(bool through);  // seen through walls
    void SetMaterial(const std::shared_ptr<engine::Material>& material) override;
    void RimEnable(bool on);
    engine::Vector3 GetPivotPosition() const override;

protected:
    void Animate(bool on) override;
    float _maxRim = 4;  // times as large

private:
    void ScoreDistance();
    std::shared_ptr<engine::Material> _through;
    engine::Ref<engine::SpriteRenderer> _dot, _rim;
    engine::Ref<engine::Text3D> _distance;
    float _time = 0.2f;   // seconds to fade
    float _alpha = 0.3f;  // of the dot
    engine::Ref<actions::Movement> _player;
    framework::LocalizationManager* _localization = nullptr;
    const HudCover* _hud = nullptr;
    engine::Tween _pulse;
};

// A dot that can be tapped, and looks equally large from near and far.
class DotListenMarker final : public Tappable<DotMarker> {
public:
    static constexpr float DISTANCE = 71;  // metres, from which the dot without a tap is seen

    FIELDS_AFTER(Tappable<DotMarker>, _persistentSize)
    void LookAt(engine::Vector3 cameraForward, float sqrDistance) override;
    void SetScaling(bool on);

private:
    engine::Ref<world::PersistentSize> _persistentSize;
    bool _isScaling = false;
};

}  // namespace markers
