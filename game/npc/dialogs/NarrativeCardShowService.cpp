#include "engine/container/Service.h"
#include "game/npc/dialogs/INarrativeCardShowService.h"

namespace npc {

// There are no cards yet: each is read at once.
class NarrativeCardShowService final : public engine::Implements<INarrativeCardShowService> {
public:
    void Show(const std::string&, const std::string&, engine::Callback<> onComplete) override { onComplete(); }
};

}  // namespace npc

STAND_IN(npc::NarrativeCardShowService)
