#pragma once

namespace items {

struct ArtefactValue;
struct Cell;

// The artefacts that have been identified.
struct IArtefactsContainer {
    virtual ~IArtefactsContainer() = default;
    virtual void DefineArtifact(Cell& cell) = 0;             // gives the thing its stars, its record and its id
    virtual void RerollArtifact(Cell& cell) = 0;             // draws stars and bonuses anew; the stars never get fewer
    virtual const ArtefactValue* Get(int unique) const = 0;  // none for one that isn't identified
    virtual const ArtefactValue* GetBeforeReroll(int unique) const = 0;  // as SetCurrentToPrevious remembered it last
    virtual void SetCurrentToPrevious(int unique) = 0;                   // remembers it as it is now
    virtual void RemoveArtefact(Cell& cell) = 0;                         // before it is sold or broken up
};

}  // namespace items
