#include "game/app/assets/bundles/FileSizeGetters.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/web/Web.h"
#include "game/app/assets/ScriptableLoader.h"

namespace app {

void AFileSizeGetter::StartRequestSize(const std::string& url) {
    engine::Log(engine::Format("[{0}] Start request size [{1}]", _className, url));
    _sizeState = GetSizeState::InProgress;
}
void AFileSizeGetter::EndRequest(GetSizeState state) {
    engine::Log(engine::Format("[{0}] State [{1}] size [{2}]", _className, state, _size));
    _sizeState = state;
}

void ServerFileSizeGetter::StartRequestSize(const std::string& url) {
    if (_call) _call->Cancel();
    AFileSizeGetter::StartRequestSize(url);
    _call = _web.Send({.Url = url, .Kind = engine::WebRequest::Method::Head}, {this, &ServerFileSizeGetter::OnAnswer});
}
void ServerFileSizeGetter::OnAnswer(const engine::WebAnswer& answer) {
    int size = -1;
    if (answer.Ok()) engine::Parse(answer.Header("Content-Length"), size);
    if (size >= 0) {
        _size = size;
        return EndRequest(GetSizeState::Done);
    }
    engine::LogError(
        engine::Format("[{0}] Error [{1}]", _className, answer.Ok() ? "no Content-Length below 2 GiB" : answer.Error));
    EndRequest(GetSizeState::Error);
}

void OnDemandResourcesSizeGetter::StartRequestSize(const std::string& url) {
    AFileSizeGetter::StartRequestSize(url);
    _size = _loader.AssetBundlesFullSize;
    EndRequest(GetSizeState::Done);
}

void ScriptableFileSizeGetter::StartRequestSize(const std::string& url) {
    AFileSizeGetter::StartRequestSize(url);
    const std::string name = url.substr(url.rfind('/') + 1);
    for (const AssetBundleData& data : _loader.AssetBundles) {
        if (engine::Format("{0}", data.Folder) != name) continue;
        _size = data.Size;
        return EndRequest(GetSizeState::Done);
    }
    engine::LogError(engine::Format("[{0}] Error bundle is null", _className));
    EndRequest(GetSizeState::Error);
}

}  // namespace app

SERVICE(app::ServerFileSizeGetter)
SERVICE(app::OnDemandResourcesSizeGetter)
SERVICE(app::ScriptableFileSizeGetter)
