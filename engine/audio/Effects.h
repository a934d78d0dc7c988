#pragma once
// The small machines that sounds run through.

#include <vector>

namespace engine {

// Lets low, high or middle tones through; its pitch may move.
class ToneFilter {
public:
    enum Kind { Low, High, Band };
    void Set(float pitch, float sharpness);
    float Run(float sample, Kind kind) {
        const float high = (sample - (_damp + _step) * _first - _second) * _scale;
        const float band = _step * high + _first, low = _step * band + _second;
        _first = _step * high + band;
        _second = _step * band + low;
        return kind == Low ? low : kind == High ? high : band * _damp;
    }

private:
    float _step = 0, _damp = 1, _scale = 1, _first = 0, _second = 0;
};

// Repeats what it hears, softer and duller each time.
void AddEcho(std::vector<float>& samples, float seconds, float share);

// The sound of a room that rings for some seconds.
void AddRoom(std::vector<float>& left, std::vector<float>& right, float seconds, float share);

}  // namespace engine
