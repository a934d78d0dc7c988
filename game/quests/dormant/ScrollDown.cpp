#include "engine/gui/Rectangle.h"
#include "engine/gui/ScrollView.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"

namespace quests {

// On a list that new lines join: whoever looks at the latest one goes on doing so.
class ScrollDown final : public engine::Component {
private:
    void Awake() override {
        _scroll = Get<engine::ScrollView>();
        _scroll->Scrolled.Listen(this, [this](engine::Vector2 position) {
            if (!_isLate && Lines() == _lines) _snapped = position.y < 1e-5f;
        });
    }
    void LateUpdate() override {
        const std::size_t lines = Lines();
        if (std::exchange(_lines, lines) == lines && !_isLate) return;
        if (_snapped) _scroll->SetVerticalPosition(0);
        _isLate = !_isLate;  // once more when the new line has its place
    }
    std::size_t Lines() const { return _scroll->Content()->Object().ChildCount(); }
    engine::Ref<engine::ScrollView> _scroll;
    std::size_t _lines = 0;
    bool _snapped = true, _isLate = false;
};

}  // namespace quests

COMPONENT(quests::ScrollDown)
