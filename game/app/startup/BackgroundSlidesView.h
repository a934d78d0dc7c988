#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class Clock;
class Image;
}  // namespace engine

namespace app {

// Pictures that fade into each other, endlessly. One of two images shows while the other takes the next.
class BackgroundSlidesView final : public engine::Component {
public:
    void Inject(engine::Clock& clock) { _clock = &clock; }
    FIELDS(_sprites, _showTime, _fadeTime, _image1, _image2)

private:
    void Awake() override;
    void Update() override;
    void NextSlide();
    std::string NextSprite() const;  // empty without slides

    engine::Clock* _clock = nullptr;
    std::vector<std::string> _sprites;
    float _showTime = 2.5f, _fadeTime = 0.5f;     // seconds
    engine::Ref<engine::Image> _image1, _image2;  // the second lies on the first
    double _nextSlideTime = 0;
    int _nextIdxShift = 0;
    bool _isFirstImage = true;
};

}  // namespace app
