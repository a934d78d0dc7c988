/*
 * Answers for IArtefactsContainer without keeping any artefacts. Defining or rerolling leaves the
 * cell as it is, and both lookups give null for every number, so callers must check what they get.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/npc/artefacts/IArtefactsContainer.h"

namespace npc {

// Nothing is identified yet.
class ArtefactContainerManager final : public engine::Implements<IArtefactsContainer> {
public:
    void DefineArtifact(items::Cell&) override {}
    void RerollArtifact(items::Cell&) override {}
    const ArtefactValue* Get(int) const override { return nullptr; }
    const ArtefactValue* GetBeforeReroll(int) const override { return nullptr; }
    void SetCurrentToPrevious(int) override {}
};

}  // namespace npc
