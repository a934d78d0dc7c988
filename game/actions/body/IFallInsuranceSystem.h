#pragma once

namespace actions {

// The rope that brings back who falls off the raft.
struct IFallInsuranceSystem {
    virtual ~IFallInsuranceSystem() = default;
    virtual bool IsInsured() const = 0;
    virtual bool IsReturning() const = 0;  // it pulls him up right now
    virtual void Insure(bool on) = 0;
};

}  // namespace actions
