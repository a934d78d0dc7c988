/*
 * Drives the build preview and the replacer from a single tickable, so that within each tick the
 * preview goes first and the replacer after it, in an order fixed here.
 */
#include "engine/container/Requests.h"
#include "engine/container/Service.h"
#include "game/building/preview/INewBuildPreview.h"
#include "game/building/replace/INewBuildReplacer.h"

namespace building {

class PreviewTicks final : public engine::Implements<engine::ITickable> {
public:
    PreviewTicks(INewBuildPreview& preview, INewBuildReplacer& replacer) : _preview(preview), _replacer(replacer) {}
    void Tick() override {
        _preview.Tick();
        _replacer.Tick();
    }

private:
    INewBuildPreview& _preview;
    INewBuildReplacer& _replacer;
};

}  // namespace building

SERVICE(building::PreviewTicks)
