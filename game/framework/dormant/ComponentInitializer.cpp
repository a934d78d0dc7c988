#include "game/framework/dormant/ComponentInitializer.h"

#include <map>

namespace framework {
namespace {

auto& Groups() {
    static std::map<std::string, ComponentInitializerData::Install> groups;
    return groups;
}

}  // namespace

bool ComponentInitializerData::Add(const char* groupId, Install install) {
    return Groups().emplace(groupId, install).second;
}

ComponentInitializerData::Install ComponentInitializerData::TryGetInstaller(const std::string& groupId) {
    const auto group = Groups().find(groupId);
    return group == Groups().end() ? nullptr : group->second;
}

}  // namespace framework
