#include "engine/web/Web.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/storage/Files.h"
#include "engine/time/Clock.h"

#include <curl/curl.h>

#include <algorithm>

namespace engine {

struct Web::Transfer final : WebCall {
    ~Transfer() override { Release(); }
    void Release() {
        if (handle) curl_multi_remove_handle(network, handle), curl_easy_cleanup(handle);
        curl_slist_free_all(headers);
        handle = nullptr, headers = nullptr;
    }

    WebRequest request;
    Listener answered;
    Files* files = nullptr;
    std::int32_t frame = 0;  // of the request
    bool arrived = false;
    CURLM* network = nullptr;
    CURL* handle = nullptr;
    curl_slist* headers = nullptr;

    std::size_t sent = 0;  // of what is put

    void Prepare();  // tells curl all that is asked

    // What curl calls.
    static std::size_t Upload(char* bytes, std::size_t size, std::size_t count, void* self) {
        auto& transfer = *static_cast<Transfer*>(self);
        const std::size_t part = transfer.request.Upload.copy(bytes, size * count, transfer.sent);
        transfer.sent += part;
        return part;
    }
    static std::size_t Body(char* bytes, std::size_t size, std::size_t count, void* self) {
        return static_cast<Transfer*>(self)->Take({bytes, size * count}) ? size * count : 0;
    }
    static std::size_t Header(char* bytes, std::size_t size, std::size_t count, void* self) {
        const std::string_view line(bytes, size * count);
        WebFields& fields = static_cast<Transfer*>(self)->_answer.Headers;
        if (line.starts_with("HTTP/")) fields.clear();  // that of a redirection
        if (const auto colon = line.find(':'); colon != line.npos)
            fields.emplace_back(line.substr(0, colon), Trim(line.substr(colon + 1)));
        return size * count;
    }
    static int Progress(void* self, curl_off_t, curl_off_t, curl_off_t, curl_off_t) {
        const auto& transfer = *static_cast<const Transfer*>(self);
        curl_off_t microseconds = 0;
        curl_easy_getinfo(transfer.handle, CURLINFO_TOTAL_TIME_T, &microseconds);
        constexpr double LeastSpeed = 1000;  // bytes a second
        return static_cast<double>(microseconds) / 1e6 >
               2 * transfer.request.Timeout + static_cast<double>(transfer._received) / LeastSpeed;
    }
    bool Take(std::string_view bytes) {
        long status = 0;
        curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
        const bool first = std::exchange(_received, _received + static_cast<std::int64_t>(bytes.size())) == 0;
        if (_received > request.Most) return false;
        if (request.AppendTo.empty() || status >= 400)
            return _answer.Body += bytes, true;  // a file takes no error page
        return first ? Begin(status, bytes) : files->Append(request.AppendTo, bytes);
    }
    // The file's first bytes. Asked for the rest, some servers send all.
    bool Begin(long status, std::string_view bytes) {
        const bool rest = std::any_of(request.Headers.begin(), request.Headers.end(),
                                      [](auto& header) { return Lower(header.first) == "range"; });
        return rest && status != 206 ? files->Write(request.AppendTo, bytes) : files->Append(request.AppendTo, bytes);
    }
};

std::string WebAnswer::Header(std::string_view name) const {
    for (const auto& [known, value] : Headers)
        if (Lower(known) == Lower(name)) return value;
    return "";
}

void WebCall::Cancel() { _done = true; }

Web::Web(const Clock& clock, Files& files) : _clock(clock), _files(files) {
    static const CURLcode started = curl_global_init(CURL_GLOBAL_DEFAULT);
    if (started != CURLE_OK) LogError("[Web] " + std::string(curl_easy_strerror(started)));
    _network = curl_multi_init();
}
Web::~Web() {
    for (const auto& transfer : _transfers) transfer->Release();  // others may hold on to the call
    curl_multi_cleanup(_network);
}

std::string Web::Escape(std::string_view text) {
    std::string escaped;
    for (const unsigned char c : text) {
        if ((c < 128 && std::isalnum(c)) || c == '-' || c == '.' || c == '_' || c == '~')
            escaped += static_cast<char>(c);
        else
            escaped += {'%', "0123456789ABCDEF"[c >> 4], "0123456789ABCDEF"[c & 15]};
    }
    return escaped;
}

void Web::Serve(std::string prefix, std::function<WebAnswer(const WebRequest&)> answer) {
    _served.emplace_back(std::move(prefix), std::move(answer));
}

std::shared_ptr<WebCall> Web::Send(WebRequest request, Listener answered) {
    auto transfer = std::make_shared<Transfer>();
    transfer->request = std::move(request);
    transfer->answered = std::move(answered);
    transfer->files = &_files;
    transfer->frame = _clock.Frame();
    Begin(*transfer);
    _transfers.push_back(transfer);
    return transfer;
}

// Answers here, or sets the network to work.
void Web::Begin(Transfer& transfer) {
    const WebRequest& request = transfer.request;
    auto here = [&](WebAnswer answer) {
        std::string body = std::exchange(answer.Body, "");
        transfer._received = static_cast<std::int64_t>(body.size());
        transfer.arrived = true;
        if (request.Kind == WebRequest::Method::Head)
            answer.Headers.emplace_back("Content-Length", ToText(body.size()));
        else if (request.AppendTo.empty() || !answer.Ok())
            answer.Body = std::move(body);
        else if (!transfer.Begin(answer.Status, body))
            answer.Outcome = WebAnswer::End::ProtocolError;
        transfer._answer = std::move(answer);
    };
    if (request.Url.starts_with("file://")) return here(ReadFile(request.Url));
    if (!_connected) return here({.Error = "no connection"});
    for (const auto& [prefix, answer] : _served)
        if (request.Url.starts_with(prefix)) return here(answer(request));

    transfer.network = _network;
    transfer.Prepare();
    curl_multi_add_handle(_network, transfer.handle);
}

void Web::Transfer::Prepare() {
    handle = curl_easy_init();
    curl_easy_setopt(handle, CURLOPT_URL, request.Url.c_str());
    curl_easy_setopt(handle, CURLOPT_PRIVATE, this);
    const bool isFtp = request.Url.starts_with("ftp://");
    curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, isFtp ? "ftp" : "http,https");
    curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 10L);
    curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
    const long seconds = std::max(1L, static_cast<long>(request.Timeout));
    curl_easy_setopt(handle, CURLOPT_CONNECTTIMEOUT, seconds);
    curl_easy_setopt(handle, CURLOPT_LOW_SPEED_LIMIT, 1L);
    curl_easy_setopt(handle, CURLOPT_LOW_SPEED_TIME, seconds);
    curl_easy_setopt(handle, CURLOPT_NOPROGRESS, 0L);
    curl_easy_setopt(handle, CURLOPT_XFERINFOFUNCTION, &Transfer::Progress);
    curl_easy_setopt(handle, CURLOPT_XFERINFODATA, this);
    curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, &Transfer::Body);
    curl_easy_setopt(handle, CURLOPT_WRITEDATA, this);
    curl_easy_setopt(handle, CURLOPT_HEADERFUNCTION, &Transfer::Header);
    curl_easy_setopt(handle, CURLOPT_HEADERDATA, this);
    for (const auto& [name, value] : request.Headers)
        headers = curl_slist_append(headers, (name + ": " + value).c_str());
    curl_easy_setopt(handle, CURLOPT_HTTPHEADER, headers);
    if (request.Kind == WebRequest::Method::Head) curl_easy_setopt(handle, CURLOPT_NOBODY, 1L);
    if (request.Kind == WebRequest::Method::Post) {
        std::string form;
        for (const auto& [name, value] : request.Form)
            form += (form.empty() ? "" : "&") + Escape(name) + "=" + Escape(value);
        curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE, static_cast<long>(form.size()));
        curl_easy_setopt(handle, CURLOPT_COPYPOSTFIELDS, form.c_str());
    }
    if (isFtp) {
        curl_easy_setopt(handle, CURLOPT_USE_SSL, static_cast<long>(CURLUSESSL_ALL));
        curl_easy_setopt(handle, CURLOPT_USERNAME, request.User.c_str());
        curl_easy_setopt(handle, CURLOPT_PASSWORD, request.Password.c_str());
    }
    if (request.Kind == WebRequest::Method::Put) {
        curl_easy_setopt(handle, CURLOPT_UPLOAD, 1L);
        curl_easy_setopt(handle, CURLOPT_READFUNCTION, &Transfer::Upload);
        curl_easy_setopt(handle, CURLOPT_READDATA, this);
        curl_easy_setopt(handle, CURLOPT_INFILESIZE_LARGE, static_cast<curl_off_t>(request.Upload.size()));
    }
}

WebAnswer Web::ReadFile(const std::string& url) const {
    WebAnswer answer{.Outcome = WebAnswer::End::ProtocolError, .Status = 404, .Error = "no such file: " + url};
    int length = 0;
    char* decoded = curl_easy_unescape(nullptr, url.c_str() + 7, 0, &length);
    const std::string path(decoded, static_cast<std::size_t>(length));
    curl_free(decoded);
    if (!_files.Owns(path))
        answer.Status = 403, answer.Error = "not the program's own: " + url;
    else if (auto body = _files.Read(path))
        answer = {WebAnswer::End::Answered, 200, "", std::move(*body), {}};
    return answer;
}

void Web::Work() {
    int running = 0;
    curl_multi_perform(_network, &running);
    int left = 0;
    while (CURLMsg* message = curl_multi_info_read(_network, &left)) {
        if (message->msg != CURLMSG_DONE) continue;
        Transfer* transfer = nullptr;
        curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &transfer);
        WebAnswer& answer = transfer->_answer;
        long status = 0;
        curl_easy_getinfo(message->easy_handle, CURLINFO_RESPONSE_CODE, &status);
        answer.Status = static_cast<int>(status);
        const CURLcode result = message->data.result;
        const bool ours = result == CURLE_URL_MALFORMAT || result == CURLE_UNSUPPORTED_PROTOCOL ||
                          result == CURLE_TOO_MANY_REDIRECTS || result == CURLE_WRITE_ERROR;
        answer.Outcome = result != CURLE_OK && !ours ? WebAnswer::End::NoConnection
                         : ours || status >= 400     ? WebAnswer::End::ProtocolError
                                                     : WebAnswer::End::Answered;
        if (result != CURLE_OK)
            answer.Error = curl_easy_strerror(result);
        else if (status >= 400)
            answer.Error = ToText(answer.Status) + " for " + transfer->request.Url;
        transfer->arrived = true;
    }
}

void Web::BeginFrame() {
    std::erase_if(_transfers, [](const auto& transfer) { return transfer->_done && (transfer->Release(), true); });
    if (_transfers.empty()) return;
    auto late = [this](const auto& transfer) { return !transfer->arrived && transfer->frame != _clock.Frame(); };
    Work();
    while (_wait && std::any_of(_transfers.begin(), _transfers.end(), late)) {
        curl_multi_poll(_network, nullptr, 0, 1000, nullptr);
        Work();
    }
    auto stays = [this](const auto& transfer) { return !transfer->arrived || transfer->frame == _clock.Frame(); };
    const auto stay = std::stable_partition(_transfers.begin(), _transfers.end(), stays);
    const std::vector<std::shared_ptr<Transfer>> due(stay, _transfers.end());
    _transfers.erase(stay, _transfers.end());
    for (const auto& transfer : due) {
        transfer->Release();
        if (std::exchange(transfer->_done, true)) continue;  // one of the others has cancelled it
        Guarded("the answer of " + transfer->request.Url, [&] { transfer->answered(transfer->_answer); });
    }
}

}  // namespace engine
