#pragma once
// Bars and rings that show a share of 0 to 1.

#include "engine/scene/Component.h"

namespace engine {
class Image;
}

namespace creatures {

class FillLine : public engine::Component {
public:
    FIELDS(Rect)
    virtual void Set(float amount);
    float GetSize(float amount) { return Max() * amount; }
    float Max();  // its width when it was made
    engine::Ref<engine::Rectangle> Rect;

private:
    void Awake() override { Max(); }
    float _max = -1;
};

// Never shorter than its round ends need.
class FillLineWithMinSize final : public FillLine {
public:
    FIELDS_AFTER(FillLine, _minSize)
    void Set(float amount) override;

private:
    float _minSize = 10;
};

class FillLineRadial final : public engine::Component {
public:
    FIELDS(_max, _min, _line)
    void Set(float amount);

private:
    float _max = 0.425f, _min = 0.075f;  // of the circle
    engine::Ref<engine::Image> _line;
};

}  // namespace creatures
