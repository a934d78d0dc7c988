#include "engine/container/Requests.h"
#include "engine/container/Service.h"
#include "game/building/preview/INewBuildPreview.h"

namespace building {

class PreviewTicks final : public engine::Implements<engine::ITickable> {
public:
    explicit PreviewTicks(INewBuildPreview& preview) : _preview(preview) {}
    void Tick() override { _preview.Tick(); }

private:
    INewBuildPreview& _preview;
};

}  // namespace building

SERVICE(building::PreviewTicks)
