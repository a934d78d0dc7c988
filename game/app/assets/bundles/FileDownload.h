#pragma once
#include "engine/container/Container.h"
#include "engine/time/Routine.h"
#include "game/app/assets/bundles/BundleSteps.h"

#include <memory>

namespace engine {
class Clock;
class Files;
class Reachability;
class Web;
class WebCall;
}  // namespace engine

namespace app {

// Downloads a file. One that broke off before goes on where it stopped.
class FileDownloader final : public engine::Implements<IFileDownloader, engine::IDisposable> {
public:
    FileDownloader(engine::Routines& routines, engine::Web& web, engine::Files& files,
                   const engine::Reachability& reachability)
        : _routines(routines), _web(web), _files(files), _reachability(reachability) {}

    const engine::Value<DownloadState>& OnStateChanged() const override { return _state; }
    int CurrentDownloadedSize() const override;  // of the whole file; 0 before a request is made
    void StartDownloadFile(const std::string& url, const std::string& folder, int size) override;
    void StopDownload() override;
    void Dispose() override { Drop(); }

private:
    engine::Routine Download(std::string url, std::string folder, int size);
    engine::Routine CheckConnection();
    void Error(const std::string& message);
    void Drop();

    engine::Routines& _routines;
    engine::Web& _web;
    engine::Files& _files;
    const engine::Reachability& _reachability;
    engine::Value<DownloadState> _state;
    std::shared_ptr<engine::WebCall> _currentUwr;
    int _offset = 0;  // bytes that were there when the request was made
};

// Downloads a list of files, one after the other.
class FileDownloadService final
    : public engine::Implements<IFileDownloadService, engine::ITickable, engine::IDisposable> {
public:
    static constexpr float TIMEOUT = 7;  // real seconds until the first byte

    FileDownloadService(IFileDownloader& fileDownloader, IFileSizeGetter& sizeGetter, const engine::Clock& clock);

    const engine::Signal<bool>& OnDownloadDone() const override { return _onDownloadDone; }
    void StartDownload(std::vector<std::string> urls, const std::string& folder, ProgressInfo& info) override;
    void Tick() override;
    void Dispose() override { _disposable.Clear(); }

private:
    std::string Url() const { return _loadingIdx < _urls.size() ? _urls[_loadingIdx] : ""; }
    void StartFile();
    void OnSizeState(GetSizeState state);
    void OnDownloadState(DownloadState state);
    void End(bool success);

    engine::Signal<bool> _onDownloadDone;
    engine::Bag _disposable;
    IFileDownloader& _fileDownloader;
    IFileSizeGetter& _sizeGetter;
    const engine::Clock& _clock;
    ProgressInfo* _info = nullptr;
    bool _isDownloading = false;
    std::vector<std::string> _urls;
    std::string _path;
    std::size_t _loadingIdx = 0;
    double _timeout = 0;
};

}  // namespace app
