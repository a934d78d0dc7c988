#pragma once
// What the parts of a creature's body and the brain that joins them ask of each other. None knows the other's class.

namespace creatures {

struct IPause {
    virtual ~IPause() = default;
    virtual void SetPause(bool isPause) = 0;  // it stands still, and goes on where it was
};
struct IEnable {
    virtual ~IEnable() = default;
    virtual void SetEnable(bool enable) = 0;
};
struct IAlive {
    virtual ~IAlive() = default;
    virtual bool Alive() const = 0;
};
struct IDestroy {
    virtual ~IDestroy() = default;
    virtual void Destroy() = 0;
};

}  // namespace creatures
