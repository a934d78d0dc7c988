#include "game/app/startup/BackgroundSlidesView.h"

#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "engine/time/Tween.h"
#include "game/ui/support/UISupport.h"

namespace app {

void BackgroundSlidesView::Awake() { _isFirstImage = _image2->Color().a == 0; }

std::string BackgroundSlidesView::NextSprite() const {
    return _sprites.empty() ? "" : _sprites[static_cast<std::size_t>(_nextIdxShift) % _sprites.size()];
}

void BackgroundSlidesView::Update() {
    if (_sprites.empty() || _nextSlideTime >= _clock->Real()) return;
    _nextSlideTime = _clock->Real() + _showTime + _fadeTime;
    NextSlide();
}

void BackgroundSlidesView::NextSlide() {
    const engine::Ref<engine::Image> next = _isFirstImage ? _image1 : _image2;  // hidden once the fade is over
    GetWorld().Get<engine::Tweens>().Fade(*_image2, _isFirstImage ? 1.f : 0.f, _fadeTime).OnEnd(this, [this, next] {
        ++_nextIdxShift;
        ui::UISupport::SetSprite(next.Get(), NextSprite());
        _isFirstImage = !_isFirstImage;
    });
}

}  // namespace app

COMPONENT(app::BackgroundSlidesView)
