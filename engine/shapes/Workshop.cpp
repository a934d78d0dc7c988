#include "engine/shapes/Workshop.h"

#include "engine/core/Log.h"
#include "engine/storage/AssetBundle.h"
#include "engine/storage/Files.h"

#include <algorithm>
#include <atomic>
#include <condition_variable>
#include <deque>
#include <filesystem>
#include <fstream>
#include <mutex>
#include <sstream>
#include <thread>
#include <vector>

#include <malloc.h>
#include <sys/resource.h>
#include <unistd.h>

namespace engine::workshop {
namespace {

// Threads may still make something for the program before.
std::mutex foldersLock;
std::string contentFolder = "content", cacheFolder;
std::string Folder(const std::string& which) {
    std::lock_guard lock(foldersLock);
    return which;
}

std::string KeptPath(std::string_view kind, std::uint64_t hash) {
    char name[17];
    std::snprintf(name, sizeof name, "%016llx", static_cast<unsigned long long>(hash));
    return Folder(cacheFolder) + "/" + std::string(kind) + "/" + name;
}

std::atomic<bool> ending = false;
constexpr std::chrono::hours unusedFor{24 * 60};  // until what is kept goes

class Hands {
public:
    Hands() {
        const unsigned count = std::clamp(std::thread::hardware_concurrency(), 2u, 8u) - 1;
        for (unsigned i = 0; i < count; ++i) _threads.emplace_back([this] { Work(_queue); });
        for (unsigned i = 0; i < (count + 1) / 2; ++i)
            _threads.emplace_back([this] {
                setpriority(PRIO_PROCESS, static_cast<id_t>(gettid()), 15);  // of this thread: the picture goes first
                Work(_spare);
            });
    }
    ~Hands() {
        {
            std::lock_guard lock(_mutex);
            ending = true;
            _queue.clear();
            _spare.clear();
        }
        _wake.notify_all(), _wakeSpare.notify_all();
        for (std::thread& thread : _threads) thread.join();
    }
    void Add(std::function<void()> work, bool inSpareTime = false) {
        {
            std::lock_guard lock(_mutex);
            (inSpareTime ? _spare : _queue).push_back(std::move(work));
        }
        (inSpareTime ? _wakeSpare : _wake).notify_one();
    }

private:
    void Work(std::deque<std::function<void()>>& queue) {
        const bool spare = &queue == &_spare;
        std::unique_lock lock(_mutex);
        while (true) {
            (spare ? _wakeSpare : _wake).wait(lock, [&] { return ending || !queue.empty(); });
            if (ending) return;
            const std::function<void()> work = std::move(queue.front());
            queue.pop_front();
            lock.unlock();
            Guarded("work aside", work);
            lock.lock();
            if (spare && queue.empty()) malloc_trim(0);  // loading has freed much: back to the system
        }
    }
    std::mutex _mutex;
    std::condition_variable _wake, _wakeSpare;
    std::deque<std::function<void()>> _queue, _spare;
    std::vector<std::thread> _threads;
};

}  // namespace

// What was made from texts that have changed since is never asked for again. Looked for once a day.
static void RemoveUnused(const std::string& cache) {
    const auto now = std::filesystem::file_time_type::clock::now(), old = now - unusedFor;
    std::error_code error;  // a folder or file that is gone meanwhile needs nothing
    if (std::filesystem::last_write_time(cache, error) > now - std::chrono::hours(24)) return;
    std::filesystem::last_write_time(cache, now, error);
    for (const char* kind : {"shapes", "sprites", "sounds", "figures", "ways"})
        for (std::filesystem::directory_iterator file(cache + "/" + kind, error), end; !error && file != end;
             file.increment(error)) {
            const auto used = file->last_write_time(error);
            if (!error && used < old) std::filesystem::remove(file->path(), error);
        }
}

void Use(std::string content, std::string cache) {
    if (!cache.empty()) Later([cache] { RemoveUnused(cache); });
    std::lock_guard lock(foldersLock);
    contentFolder = std::move(content);
    cacheFolder = std::move(cache);
}

std::string Path(std::string_view folder, std::string_view name) {
    return Folder(contentFolder) + "/" + std::string(folder) + "/" + std::string(name) + ".json";
}

std::optional<std::string> Read(std::string_view folder, std::string_view name) {
    if (name.empty() || name.find("..") != name.npos) return std::nullopt;
    auto text = ReadFile(Path(folder, name));
    return text ? text : AssetBundle::ReadMounted(std::string(folder) + "/" + std::string(name) + ".json");
}

std::vector<std::string> List(std::string_view kind, std::string_view folder) {
    std::vector<std::string> names;
    std::error_code error;  // a folder that isn't there is empty
    for (const auto& file : std::filesystem::directory_iterator(
             Folder(contentFolder) + "/" + std::string(kind) + "/" + std::string(folder), error))
        if (file.path().extension() == ".json")
            names.push_back(std::string(folder) + "/" + file.path().stem().string());
    for (const std::string& path : AssetBundle::ListMounted(std::string(kind) + "/" + std::string(folder)))
        if (path.ends_with(".json")) names.push_back(path.substr(kind.size() + 1, path.size() - kind.size() - 6));
    std::sort(names.begin(), names.end());
    names.erase(std::unique(names.begin(), names.end()), names.end());
    return names;
}

std::uint64_t Hash(std::string_view text, std::uint64_t before) {
    for (const char letter : text) before = (before ^ static_cast<unsigned char>(letter)) * 1099511628211ull;
    return before;
}

static void NoteUse(const std::string& path) {
    const auto now = std::filesystem::file_time_type::clock::now();
    std::error_code error;  // on a read-only disk it is only made again some day
    if (std::filesystem::last_write_time(path, error) < now - unusedFor / 2 && !error)
        std::filesystem::last_write_time(path, now, error);
}

std::optional<std::string> Kept(std::string_view kind, std::uint64_t hash) {
    if (Folder(cacheFolder).empty()) return std::nullopt;
    const std::string path = KeptPath(kind, hash);
    auto bytes = ReadFile(path);
    if (bytes) NoteUse(path);
    return bytes;
}

std::ifstream OpenKept(std::string_view kind, std::uint64_t hash) {
    if (Folder(cacheFolder).empty()) return {};
    const std::string path = KeptPath(kind, hash);
    std::ifstream file(path, std::ios::binary);
    if (file.is_open()) NoteUse(path);
    return file;
}

bool IsKept(std::string_view kind, std::uint64_t hash) {
    std::error_code error;  // what can't be seen isn't there
    return !Folder(cacheFolder).empty() && std::filesystem::exists(KeptPath(kind, hash), error);
}

void Keep(std::string_view kind, std::uint64_t hash, std::string_view bytes) {
    if (Folder(cacheFolder).empty() || ending) return;
    const std::filesystem::path path = KeptPath(kind, hash);
    std::ostringstream thread;
    thread << ".part" << std::this_thread::get_id();
    const std::filesystem::path aside = path.string() + thread.str();
    std::error_code error;  // a full or read-only disk only means making it again
    std::filesystem::create_directories(path.parent_path(), error);
    std::ofstream file(aside, std::ios::binary);
    file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    file.close();
    if (file)
        std::filesystem::rename(aside, path, error);
    else
        std::filesystem::remove(aside, error);
}

static Hands& AllHands() {
    static Hands hands;
    return hands;
}
void Later(std::function<void()> work) { AllHands().Add(std::move(work)); }
void InSpareTime(std::function<void()> work) {
    if (!Folder(cacheFolder).empty()) AllHands().Add(std::move(work), true);  // else it would be made for nothing
}

bool Ending() { return ending; }

}  // namespace engine::workshop
