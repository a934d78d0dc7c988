#pragma once
#include "game/markers/stations/AbstaractStationMarker.h"
#include "game/markers/stations/FieldMarker.h"

#include <vector>

namespace engine {
class Text;
}

namespace markers {

// The usual sign over a station: at rest its icon, else what its cells hold, and how long that takes.
class StationMarker : public AbstaractStationMarker {
public:
    FIELDS_AFTER(AbstaractStationMarker, _fields, _time, _notFullBack, _fullBack, _icons, _canvas)
    void SetIcon(const std::string& sprite) override;
    void SetColor(engine::Color color);
    bool SetData(StationProgress& progress) override;
    StateMarker GetState() const override { return _isGear ? StateMarker::Initial : StateMarker::Extended; }
    void ListenStateChange(engine::Callback<StateMarker> onChange) override { _changeState = std::move(onChange); }

protected:
    void SetIconAlpha(float alpha) override;
    virtual float GetCoef(float width) const { return 64 / width; }  // icons of any size look equally large
    void ChangeGear(bool on);
    void ShowCell(FieldMarker& field, const CellProgress* cell, const StationProgress& of);
    void ShowTime(const StationProgress& progress);
    std::vector<FieldMarker> _fields;

private:
    engine::Ref<engine::Text> _time;
    std::string _notFullBack, _fullBack;                      // of a field: it cooks or waits, it is ready
    std::vector<engine::Ref<engine::SpriteRenderer>> _icons;  // at rest; the last is the station's own
    engine::Ref<engine::SceneObject> _canvas;                 // fields and time
    engine::Callback<StateMarker> _changeState;
    bool _isGear = true;
};

// The sign over a container on the land, which is larger.
class DropContainerMarker final : public StationMarker {
protected:
    float GetCoef(float width) const override { return 70.4f / width; }
};

}  // namespace markers
