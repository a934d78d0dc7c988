/*
 * Ties a placed piece to a kind of extractor: it reports the building type and the extractor's
 * name, and passes the piece's destruction on by firing Disposed.
 */
#pragma once
#include "engine/scene/Component.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/building/pieces/IDestroyable.h"

#include <string>

namespace stations {

// Makes a placed piece an extractor.
class UiExtractorComponent final : public engine::Component,
                                   public virtual building::IUiBuildingComponent,
                                   public virtual building::IDestroyable {
public:
    FIELDS(_extractor)
    building::EBuildingType Type() const override { return building::EBuildingType::Extractor; }
    std::string Building() const override { return _extractor; }
    void OnDestroyed() override { Disposed.Fire(); }

private:
    // Filled through FIELDS; no method here changes it.
    std::string _extractor;
};

}  // namespace stations
