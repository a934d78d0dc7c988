#pragma once
#include "engine/scene/Component.h"
#include "game/building/pieces/NewBuildKey.h"

namespace building {

class NewBuildConstructionsView;
class NewBuildPreviewView;

// Marks where the pieces of a key belong: at the origin of a raft, or in a place.
class NewBuildView final : public engine::Component {
public:
    FIELDS(Key, BuildView, PreviewView)
    NewBuildKey Key = NewBuildKey::Raft_Island;
    engine::Ref<NewBuildConstructionsView> BuildView;  // the pieces' objects are its children
    engine::Ref<NewBuildPreviewView> PreviewView;
};

}  // namespace building
