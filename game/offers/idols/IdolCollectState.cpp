#include "game/offers/idols/IdolCollectState.h"

#include "engine/container/Service.h"

namespace offers {

void IdolCollectState::Collect(const std::string& uid) {
    if (IsCollected(uid)) return;
    _found->List.push_back(uid);
    _found.Save();
}
void IdolCollectState::Clear() {
    _found->List.clear();
    _found.Save();
}

}  // namespace offers

SERVICE(offers::IdolCollectState)
