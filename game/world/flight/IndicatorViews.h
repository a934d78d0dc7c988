#pragma once
// The needles of the raft's gauges.

#include "engine/container/Requests.h"
#include "engine/scene/Component.h"
#include "game/world/flight/IIndicatorDataSource.h"

#include <vector>

namespace world {

class AbstractIndicatorView : public engine::Component {
public:
    void Inject(engine::All<IIndicatorDataSource> sources) { _sources = std::move(sources); }
    FIELDS(_type)
    virtual void Show(float value) = 0;  // 0 to 1

protected:
    void Awake() override;
    void Start() override;
    static constexpr float MAX_ANGLE = 290;
    void SetNeedle(float angle);

private:
    std::vector<IIndicatorDataSource*> _sources;
    IndicatorType _type = IndicatorType::FlightEnergy;
    engine::Vector3 _startAngle;
};

class StandardRotateIndicatorView final : public AbstractIndicatorView {
public:
    FIELDS_AFTER(AbstractIndicatorView)
    void Show(float value) override { SetNeedle(value * MAX_ANGLE); }
};

// A gauge whose needle moves slowly.
class AdvancedRotateIndicatorView final : public AbstractIndicatorView {
public:
    FIELDS_AFTER(AbstractIndicatorView)
    void Show(float value) override;

private:
    void Update() override;
    float _needAngle = 0, _plusAngle = 0, _currentPlus = 0;  // degrees, and degrees a second
};

}  // namespace world
