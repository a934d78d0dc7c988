#pragma once
#include "engine/container/Container.h"

namespace framework {
struct IDataService;
}

namespace shop {

// Numbers the messages, so that the newest can stand first.
class MailIndexer final : public engine::Implements<> {
public:
    explicit MailIndexer(framework::IDataService& dataService) : _dataService(dataService) {}
    int GetNextIndex();

private:
    framework::IDataService& _dataService;
};

}  // namespace shop
