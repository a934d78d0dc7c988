#pragma once
// Shows that an extractor works.

#include "engine/animation/Animator.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/render/Particles.h"

namespace stations {

struct IExtractorAnimation {
    virtual ~IExtractorAnimation() = default;
    virtual void StartAnimation() = 0;
    virtual void StopAnimation() = 0;
};

// Stops only after one more whole pass of its clip.
class QuarryAnimation final : public engine::Component, public IExtractorAnimation {
public:
    FIELDS(_animation, _smoke)
    void StartAnimation() override;
    void StopAnimation() override { _needStop = true; }

private:
    void OnEnable() override;
    void OnDisable() override;
    void TryStop();
    engine::Ref<engine::ClipPlayer> _animation;
    engine::Ref<engine::Particles> _smoke;
    bool _needStop = false;
};

class LumbermillAnimation final : public engine::Component, public IExtractorAnimation {
public:
    FIELDS(_animator, _smoke)
    void StartAnimation() override { Set(true); }
    void StopAnimation() override { Set(false); }

private:
    void Set(bool works);
    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::Particles> _smoke;
};

class HarvesterAnimation final : public engine::Component, public IExtractorAnimation {
public:
    FIELDS(_animation, _smoke, _cactusJuice)
    void StartAnimation() override;
    void StopAnimation() override;

private:
    engine::Ref<engine::ClipPlayer> _animation;
    engine::Ref<engine::Particles> _smoke, _cactusJuice;
};

}  // namespace stations
