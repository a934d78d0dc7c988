#pragma once
#include "engine/time/Tween.h"
#include "game/markers/scene/AbstractListenMarker.h"

namespace engine {
class Group;
}

namespace markers {

struct StationProgress;

// A sign over a station. It is seen from near, and fades towards the screen's edge.
class AbstaractStationMarker : public AbstractListenMarker {
public:
    FIELDS_AFTER(AbstractListenMarker, _canvasAlpha, _iconsAlpha, _timeFade, _timeStick, _in, _out, _inStick, _outStick,
                 _insideRect, _radiusRect, _isNeedChangeDistanceOnDone, _doneSqrDistance)
    bool PostLookAt(engine::Vector3 direction, float sqrDistance, engine::Vector3 screenPoint) override;
    virtual bool SetData(StationProgress& progress) = 0;  // true: the cells are sorted and all is drawn anew
    void SetScale(float scale);

protected:
    void Animate(bool on) override;
    virtual void SetIconAlpha(float alpha) = 0;
    virtual void PostDone(bool /*done*/) {}
    void OnDone(bool done);  // all that it makes is ready, or not any more
    bool IsDone() const { return _isDone; }
    engine::Ref<engine::Group> _canvasAlpha;  // of its head

private:
    void Awake() override;
    void LateUpdate() override;
    float AlphaAt(engine::Vector2 screenPoint) const;

    float _iconsAlpha = 0.1f;
    float _timeFade = 0.2f, _timeStick = 1;  // seconds
    engine::Ease _in = engine::Ease::InCubic, _out = engine::Ease::InQuad;
    engine::Ease _inStick = engine::Ease::OutBack, _outStick = engine::Ease::InCubic;
    engine::Rect _insideRect{0.2f, 0.25f, 0.55f, 0.6f};  // of the screen, in shares: there it is fully seen
    float _radiusRect = 0.1f;                            // from there on it fades over so much
    bool _isNeedChangeDistanceOnDone = false;            // what is done shows from nearer, and lets taps through
    float _doneSqrDistance = 25, _startSqrDistance = 0;

    float _alphaIcon = 0, _alphaCanvas = 0, _alphaStick = 0;  // as they are animated
    float _alpha = 0;                                         // by its place on the screen
    bool _isPlaying = false, _isDone = false;
    engine::Tween _sequence;
};

}  // namespace markers
