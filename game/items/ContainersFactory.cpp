#include "game/items/ContainersFactory.h"

#include "engine/container/Service.h"

namespace items {
namespace {

class EmptyStorage final : public IStorage {
public:
    explicit EmptyStorage(const StorageSettings& settings) : _settings(settings) {}
    const std::string& Uid() const override { return _settings.Uid; }
    int Length() const override { return _settings.Size; }

private:
    const StorageSettings _settings;
};

}  // namespace

IStorage& ContainersFactory::Container(const Settings& settings) {
    auto& storage = _storages[settings.Uid];
    if (!storage) storage = std::make_shared<EmptyStorage>(settings);
    return *storage;
}
std::shared_ptr<StackContainer> ContainersFactory::Stack(const Settings& settings) {
    return std::make_shared<StackContainer>(std::vector{&Container(settings)});
}
std::shared_ptr<StackContainer> ContainersFactory::SuperStack(const Settings& first, const Settings& second) {
    return std::make_shared<StackContainer>(std::vector{&Container(first), &Container(second)});
}
std::shared_ptr<CellContainer> ContainersFactory::MultyCell(const std::vector<Settings>& settings) {
    std::vector<IStorage*> storages;
    for (const Settings& each : settings) storages.push_back(&Container(each));
    return std::make_shared<CellContainer>(std::move(storages));
}

}  // namespace items

STAND_IN(items::ContainersFactory)
