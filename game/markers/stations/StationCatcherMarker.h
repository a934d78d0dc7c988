#pragma once
#include "game/markers/stations/AbstaractStationMarker.h"
#include "game/markers/stations/FieldMarker.h"

#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine

namespace markers {

struct CellProgress;

// The sign over a station that fills its cells by itself: a lamp for each full one, and a gear that turns until all are
// full.
class StationCatcherMarker final : public AbstaractStationMarker {
public:
    FIELDS_AFTER(AbstaractStationMarker, _time, _icon, _field, _bullets, _inProcess, _processDone, _gear)
    void SetIcon(const std::string& sprite) override;
    bool SetData(StationProgress& progress) override;
    static bool IsBefore(const CellProgress& a, const CellProgress& b);  // running ones first, then by progress

private:
    void Update() override;
    void SetIconAlpha(float alpha) override;
    void PostDone(bool done) override;

    engine::Ref<engine::Text> _time;
    engine::Ref<engine::Image> _icon;
    FieldMarker _field;
    std::vector<engine::Ref<engine::SceneObject>> _bullets;
    engine::Ref<engine::SceneObject> _inProcess, _processDone;
    engine::Ref<engine::Transform> _gear;
};

}  // namespace markers
