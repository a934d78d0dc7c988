#pragma once

namespace building {

// A component that must do nothing on the preview of its piece.
struct IDisabledComponentInBuildPreview {
    virtual ~IDisabledComponentInBuildPreview() = default;
    virtual void Disable() = 0;
};

}  // namespace building
