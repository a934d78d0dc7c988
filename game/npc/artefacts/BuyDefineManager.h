#pragma once
#include "engine/container/Container.h"

namespace app {
struct ItemsRefresh;
}
namespace items {
struct Cell;
}

namespace npc {

struct IArtefactsContainer;
enum class ArtefactOperationPlace;

// Has an artefact identified; for nothing, as long as nobody asks a price.
class BuyDefineManager final : public engine::Implements<> {
public:
    BuyDefineManager(IArtefactsContainer& artefacts, app::ItemsRefresh& itemsRefresh)
        : _artefacts(artefacts), _itemsRefresh(itemsRefresh) {}
    void Define(items::Cell& cell, ArtefactOperationPlace place);

private:
    IArtefactsContainer& _artefacts;
    app::ItemsRefresh& _itemsRefresh;
};

}  // namespace npc
