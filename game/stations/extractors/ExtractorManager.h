#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace building {
struct NewBuildValue;
}
namespace engine {
class Component;
}

namespace stations {

struct Extractor;
class UiExtractorComponent;

// One extractor that works in the scene.
class ExtractorInstance final : public engine::Trackable {
public:
    ExtractorInstance(std::string uid, const Extractor& model) : Uid(std::move(uid)), Model(model) {}
    const std::string Uid;
    const Extractor& Model;
};

// All extractors of the scene, and who opens their window.
class ExtractorManager final : public engine::Implements<> {
public:
    void InitializeExtractor(UiExtractorComponent& /*component*/, const building::NewBuildValue& /*piece*/) {}
    void InitializeExtractorInBuilding(const std::string& /*uid*/, const std::string& /*extractor*/,
                                       engine::Component& /*building*/) {}
    std::vector<ExtractorInstance*> GetAll() const { return {}; }  // the oldest first
};

}  // namespace stations
