#include "engine/device/App.h"

namespace engine {

void App::Notice(bool focused, bool minimised) {
    if (!focused && std::exchange(_focused, false)) Focused.Fire(false);
    if (minimised != _paused || !_begun) {
        _begun = true;
        _paused = minimised;
        Paused.Fire(minimised);
    }
    if (focused && !std::exchange(_focused, true)) Focused.Fire(true);
}

}  // namespace engine
