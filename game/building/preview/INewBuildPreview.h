#pragma once
#include "game/building/pieces/NewBuildKey.h"

#include <string>

namespace building {

struct IConstructionSource;
struct NewBuildValue;

// The piece that the player is about to place, where he looks.
struct INewBuildPreview {
    virtual ~INewBuildPreview() = default;
    virtual void SetConstructionSource(IConstructionSource& source) = 0;
    virtual void SetView(NewBuildKey key) = 0;  // before the first preview, and when he builds elsewhere
    virtual void Show(const std::string& uid, bool alwaysWrong) = 0;
    virtual void SetSkin(const std::string& skin) = 0;
    virtual void Hide() = 0;
    virtual void Rotate() = 0;      // to the next angle
    virtual void RotateStep() = 0;  // a little, while the button is held
    virtual void FaceHim() = 0;     // also the next wall, which else is turned as the last one was
    virtual bool IsPreviewRight() const = 0;
    virtual bool Settle() = 0;  // he presses: what was right until just now is meant; false: it isn't right
    virtual NewBuildValue GetPreview() const = 0;
    virtual void Tick() = 0;
};

}  // namespace building
