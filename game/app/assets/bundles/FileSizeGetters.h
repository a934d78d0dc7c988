#pragma once
#include "engine/container/Container.h"
#include "game/app/assets/bundles/BundleSteps.h"

#include <memory>

namespace engine {
class Web;
class WebCall;
struct WebAnswer;
}  // namespace engine

namespace app {

class ScriptableLoader;

// Asks how large a file is, so that its download can be resumed, watched and checked.
class AFileSizeGetter : public engine::Implements<IFileSizeGetter> {
public:
    int Size() const override { return _size; }
    const engine::Value<GetSizeState>& OnSizeStateChanged() const override { return _sizeState; }
    void StartRequestSize(const std::string& url) override;

protected:
    explicit AFileSizeGetter(std::string className) : _className(std::move(className)) {}
    void EndRequest(GetSizeState state);

    const std::string _className;
    int _size = 0;

private:
    engine::Value<GetSizeState> _sizeState;
};

class ServerFileSizeGetter final : public AFileSizeGetter {
public:
    explicit ServerFileSizeGetter(engine::Web& web) : AFileSizeGetter("ServerFileSizeGetter"), _web(web) {}
    void StartRequestSize(const std::string& url) override;

private:
    void OnAnswer(const engine::WebAnswer& answer);
    engine::Web& _web;
    std::shared_ptr<engine::WebCall> _call;
};

// For phones whose store brings the bundles: the sizes stand in the table ScriptableLoader.
class OnDemandResourcesSizeGetter final : public AFileSizeGetter {
public:
    explicit OnDemandResourcesSizeGetter(const ScriptableLoader& loader)
        : AFileSizeGetter("OnDemandResourcesSizeGetter"), _loader(loader) {}
    void StartRequestSize(const std::string& url) override;

private:
    const ScriptableLoader& _loader;
};

// For single bundles, each named like its folder: their sizes stand in the table ScriptableLoader.
class ScriptableFileSizeGetter final : public AFileSizeGetter {
public:
    explicit ScriptableFileSizeGetter(const ScriptableLoader& loader)
        : AFileSizeGetter("ScriptableFileSizeGetter"), _loader(loader) {}
    void StartRequestSize(const std::string& url) override;

private:
    const ScriptableLoader& _loader;
};

}  // namespace app
