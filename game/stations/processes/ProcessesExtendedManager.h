#pragma once
#include "engine/container/Container.h"

namespace framework {
struct IDataService;
}

namespace stations {

// How many processes were paid to run beyond the cap.
class ProcessesExtendedManager final : public engine::Implements<> {
public:
    explicit ProcessesExtendedManager(framework::IDataService& store) : _store(store) {}
    int ProcessesPurchased() const;
    void PurchaseExtendedProcess() { Set(ProcessesPurchased() + 1); }
    void Set(int purchased);

private:
    framework::IDataService& _store;
};

}  // namespace stations
