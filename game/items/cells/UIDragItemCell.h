#pragma once
#include "game/items/cells/AbstractDragCell.h"
#include "game/items/storage/Cell.h"

namespace engine {
class Group;
class Image;
}  // namespace engine

namespace items {

class ArtefactLevelView;
class DurabilityView;
struct IArtefactsContainer;

// A cell of the player's own things: with what is left of a tool, and the level of an artefact.
class UIDragItemCell : public AbstractDragCell {
public:
    void Inject(IArtefactsContainer* artefacts) { _artefactsContainer = artefacts; }
    FIELDS_AFTER(AbstractDragCell, _durability, _iconBacground, _backBlocked, _levelView, _blink, _group)

    void Set(items::Cell& cell) override;
    void ShowBlocked(bool blocked) override;
    void Clear() override;

    // What is shown while the cell is empty: the thing that belongs here, and how much of it.
    void SetBackground(const std::string& icon, const std::string& count = "");
    void SetBlink(bool on);
    void ListenSet(engine::Callback<> onSet) { _onSet = std::move(onSet); }  // another thing, or another number of them
    void UnlistenSet() { _onSet = {}; }

private:
    void ShowDurability(const items::Cell& cell);
    void SetArtefactLevel(const items::Cell& cell);
    engine::Ref<DurabilityView> _durability;
    engine::Ref<engine::Image> _iconBacground;
    engine::Ref<engine::SceneObject> _backBlocked, _blink;
    engine::Ref<ArtefactLevelView> _levelView;
    engine::Ref<engine::Group> _group;
    IArtefactsContainer* _artefactsContainer = nullptr;
    engine::Callback<> _onSet;
    CellContent _shown;
    std::string _wanted;  // how much belongs here
};

}  // namespace items
