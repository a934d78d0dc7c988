#include "game/app/assets/bundles/FileDownload.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/Reachability.h"
#include "engine/storage/Files.h"
#include "engine/time/Clock.h"
#include "engine/web/Web.h"
#include "game/app/assets/ProgressInfo.h"

namespace app {

// --- One file ---

int FileDownloader::CurrentDownloadedSize() const {
    if (!_currentUwr) return 0;
    const auto received = static_cast<double>(_currentUwr->Received());
    // Asked for the rest, some servers send all.
    const bool whole = received > 0 && _currentUwr->Answer().Header("Content-Range").empty();
    return engine::ToInt(received + (whole ? 0 : _offset));
}

void FileDownloader::StartDownloadFile(const std::string& url, const std::string& folder, int size) {
    Drop();
    if (url.empty()) {
        engine::LogError("[FileDownloader] url is null or empty");
        _state = DownloadState::Error;
        return;
    }
    _routines.Start(this, CheckConnection());
    _routines.Start(this, Download(url, folder, size));
}

engine::Routine FileDownloader::Download(std::string url, std::string folder, int size) {
    _state = DownloadState::InProgress;
    const std::string name = url.substr(url.rfind('/') + 1), path = engine::Files::Join(folder, name);
    if (name.empty()) {
        Error("Path is null or empty [" + path + "]");
        co_return;
    }
    if (_files.Size(path) > size) _files.Delete(path);  // of another version
    _offset = std::max(0, engine::ToInt(static_cast<double>(_files.Size(path))));
    if (_offset != size) {
        _currentUwr = _web.Send({.Url = url,
                                 .Headers = {{"Range", "bytes=" + engine::ToText(_offset) + "-"}},
                                 .AppendTo = path,
                                 .Most = size});
        co_await _currentUwr;
        if (const engine::WebAnswer& answer = _currentUwr->Answer(); !answer.Ok()) {
            Error(answer.Error);
            co_return;
        }
        if (const auto got = _files.Size(path); got != size) {
            if (got > size) _files.Delete(path);
            Error(engine::Format("{0} bytes in place of {1}", got, size));
            co_return;
        }
    }
    _routines.Stop(this);  // the check; before others hear of the end and begin the next file
    _state = DownloadState::Done;
}

// A request tells by itself when the connection is lost.
engine::Routine FileDownloader::CheckConnection() {
    for (;;) {
        co_await engine::Seconds(1);
        if (_reachability.Reachable() || _currentUwr) continue;
        engine::LogError("[FileDownloader] internet not reachable");
        StopDownload();
    }
}

void FileDownloader::Drop() {
    _routines.Stop(this);
    if (_currentUwr) _currentUwr->Cancel();
    _currentUwr = nullptr;
    _offset = 0;
}
void FileDownloader::StopDownload() {
    Drop();
    _state = DownloadState::Cancel;
}
void FileDownloader::Error(const std::string& message) {
    engine::LogError("[FileDownloader] Error [" + message + "]");
    Drop();
    _state = DownloadState::Error;
}

// --- A list ---

FileDownloadService::FileDownloadService(IFileDownloader& fileDownloader, IFileSizeGetter& sizeGetter,
                                         const engine::Clock& clock)
    : _fileDownloader(fileDownloader), _sizeGetter(sizeGetter), _clock(clock) {
    _disposable += fileDownloader.OnStateChanged().OnChange(this, &FileDownloadService::OnDownloadState);
    _disposable += sizeGetter.OnSizeStateChanged().OnChange(this, &FileDownloadService::OnSizeState);
}

void FileDownloadService::StartDownload(std::vector<std::string> urls, const std::string& folder, ProgressInfo& info) {
    _urls = std::move(urls);
    _path = folder;
    _info = &info;
    _loadingIdx = 0;
    StartFile();
}

void FileDownloadService::StartFile() {
    _info->SetState(ProgressState::Downloading);
    _sizeGetter.StartRequestSize(Url());
}

void FileDownloadService::OnSizeState(GetSizeState state) {
    if (state == GetSizeState::Done) _fileDownloader.StartDownloadFile(Url(), _path, _sizeGetter.Size());
    if (state == GetSizeState::Error) End(false);
}

void FileDownloadService::OnDownloadState(DownloadState state) {
    switch (state) {
        case DownloadState::None:
            return;
        case DownloadState::InProgress:
            _timeout = _clock.Real() + TIMEOUT;
            _isDownloading = true;
            return;
        case DownloadState::Done:
            if (++_loadingIdx == _urls.size()) return End(true);
            _isDownloading = false;  // until the next one's size is known
            return StartFile();
        case DownloadState::Error:
        case DownloadState::Cancel:
            return End(false);
    }
}

void FileDownloadService::End(bool success) {
    _isDownloading = false;
    _onDownloadDone.Fire(success);
}

void FileDownloadService::Tick() {
    if (_isDownloading && _clock.Real() > _timeout && _fileDownloader.CurrentDownloadedSize() == 0)
        _fileDownloader.StopDownload();
    if (!_isDownloading) return;
    _info->Total = _sizeGetter.Size();
    _info->SetCurrent(_fileDownloader.CurrentDownloadedSize());
}

}  // namespace app

SERVICE(app::FileDownloader)
SERVICE(app::FileDownloadService)
