#include "engine/storage/KeyValueStore.h"

#include "engine/core/Log.h"

#include <fcntl.h>
#include <sqlite3.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <condition_variable>
#include <cstring>
#include <filesystem>
#include <mutex>
#include <stdexcept>
#include <thread>
#include <unordered_map>

namespace engine {
namespace {

using Text = std::shared_ptr<const std::string>;  // shared with the writer, so that no frame copies a large save

struct Damaged : std::runtime_error {
    using runtime_error::runtime_error;
};

}  // namespace

struct KeyValueStore::Values : std::unordered_map<std::string, Text> {};

struct KeyValueStore::Changes {
    bool cleared = false;                         // before the texts below were set
    std::unordered_map<std::string, Text> texts;  // none: deleted

    bool Empty() const { return !cleared && texts.empty(); }
    void Add(Changes&& later) {
        if (later.cleared || texts.empty()) {
            cleared |= later.cleared;
            texts = std::move(later.texts);
        } else {
            for (auto& [key, text] : later.texts) texts.insert_or_assign(key, std::move(text));
        }
        later = {};
    }
};

// The file, and the thread that alone touches it once it has been read.
class KeyValueStore::Writer {
public:
    Writer(const std::string& file, Values& values) : _file(file) {
        std::filesystem::create_directories(std::filesystem::absolute(file).parent_path());
        try {
            Open(values);
        } catch (const Damaged& damage) {
            LogError("[KeyValueStore] " + file + " is damaged (" + damage.what() + "), kept as " + SetFileAside());
            if (!OpenCopy(values)) Open(values);
        }
        _thread = std::thread([this] { Run(); });
    }
    ~Writer() {
        {
            std::lock_guard lock(_mutex);
            _ending = true;
        }
        _wake.notify_one();
        _thread.join();
        EndCopy(false);
        if (_settling.joinable()) _settling.join();
        Close();
    }

    void KeepCopy() {
        std::lock_guard lock(_mutex);
        _copying = true;
        _wake.notify_one();
    }
    // While nothing is written or copied yet.
    bool TakeCopy(Values& values) {
        if (!IsCopyGood()) return false;
        Close();
        LogError("[KeyValueStore] what matters in " + _file + " can't be read; it is kept as " + SetFileAside());
        if (!OpenCopy(values)) Open(values);
        return _copyTaken > 0;
    }
    std::int64_t CopyTaken() const { return _copyTaken; }

    void Give(Changes&& changes, bool lasting) {
        std::lock_guard lock(_mutex);
        _changes = std::move(changes);
        _lasting = lasting;
        _busy = true;
        _wake.notify_one();
    }
    // For what was given last. Answers what couldn't be written.
    Changes Wait() {
        std::unique_lock lock(_mutex);
        _idle.wait(lock, [this] { return !_busy; });
        return std::exchange(_changes, {});
    }

private:
    void Check(int result) {
        if (result == SQLITE_OK || result == SQLITE_DONE || result == SQLITE_ROW) return;
        const std::string why = _database ? sqlite3_errmsg(_database) : sqlite3_errstr(result);
        // An error in our few fixed lines of SQL means that the file is of no kind that they know.
        if (result == SQLITE_BUSY) throw std::runtime_error("The game runs already: " + _file + " is in use");
        if (result == SQLITE_CORRUPT || result == SQLITE_NOTADB || result == SQLITE_ERROR) throw Damaged(why);
        throw std::runtime_error("[KeyValueStore] " + _file + ": " + why);
    }
    // Told once and in words, not at each save.
    void CheckWritable() const {
        const std::string folder = std::filesystem::absolute(_file).parent_path().string();
        for (const std::string& path : {folder, _file})
            if (access(path.c_str(), W_OK) != 0 && errno != ENOENT)
                throw std::runtime_error("The game can't be saved: " + path + " can't be written (" +
                                         std::strerror(errno) + ")");
    }
    void Execute(const char* sql) { Check(sqlite3_exec(_database, sql, nullptr, nullptr, nullptr)); }
    sqlite3_stmt* Prepare(const char* sql) {
        sqlite3_stmt* statement = nullptr;
        Check(sqlite3_prepare_v3(_database, sql, -1, SQLITE_PREPARE_PERSISTENT, &statement, nullptr));
        return statement;
    }
    static std::string Column(sqlite3_stmt* statement, int column) {
        const void* text = sqlite3_column_text(statement, column);
        return {static_cast<const char*>(text), static_cast<std::size_t>(sqlite3_column_bytes(statement, column))};
    }

    void Open(Values& values) {
        values.clear();
        CheckWritable();
        try {
            Read(values);
        } catch (...) {
            Close();
            throw;
        }
    }
    void Read(Values& values) {
        Check(sqlite3_open_v2(_file.c_str(), &_database, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE, nullptr));
        // One program at a time. A commit lasts once written, without waiting for the disk itself: that is done at
        // times.
        Execute("PRAGMA locking_mode=EXCLUSIVE; PRAGMA journal_mode=WAL; PRAGMA synchronous=NORMAL");
        auto count = [](void* pages, sqlite3*, const char*, int inLog) {
            return *static_cast<int*>(pages) = inLog, SQLITE_OK;
        };
        sqlite3_wal_hook(_database, count, &_pagesInLog);
        Execute("CREATE TABLE IF NOT EXISTS texts (key TEXT PRIMARY KEY, text TEXT NOT NULL)");
        sqlite3_stmt* check = Prepare("PRAGMA quick_check(1)");
        const int checked = sqlite3_step(check);
        const std::string fault = checked == SQLITE_ROW ? Column(check, 0) : "unreadable";
        sqlite3_finalize(check);
        if (fault != "ok") throw Damaged(fault);

        sqlite3_stmt* all = Prepare("SELECT key, text FROM texts");
        int row;
        while ((row = sqlite3_step(all)) == SQLITE_ROW)
            values[Column(all, 0)] = std::make_shared<const std::string>(Column(all, 1));
        sqlite3_finalize(all);
        Check(row);
        _set = Prepare("INSERT INTO texts VALUES (?, ?) ON CONFLICT (key) DO UPDATE SET text = excluded.text");
        _delete = Prepare("DELETE FROM texts WHERE key = ?");
    }
    void Close() {
        sqlite3_finalize(std::exchange(_set, nullptr));
        sqlite3_finalize(std::exchange(_delete, nullptr));
        sqlite3_close_v2(std::exchange(_database, nullptr));
    }
    std::string SetFileAside() {
        std::string aside;
        int number = 0;
        do aside = _file + ".damaged" + std::to_string(++number);
        while (std::filesystem::exists(aside));
        std::error_code none;  // the log goes first: a new file must never meet the old one's
        std::filesystem::rename(_file + "-wal", aside + "-wal", none);
        std::filesystem::rename(_file, aside);
        return aside;
    }

    std::string Copy() const { return _file + ".copy"; }
    bool IsCopyGood() const {
        sqlite3* copy = nullptr;
        sqlite3_stmt* check = nullptr;
        const bool isGood = sqlite3_open_v2(Copy().c_str(), &copy, SQLITE_OPEN_READONLY, nullptr) == SQLITE_OK &&
                            sqlite3_prepare_v2(copy, "PRAGMA quick_check(1)", -1, &check, nullptr) == SQLITE_OK &&
                            sqlite3_step(check) == SQLITE_ROW && Column(check, 0) == "ok" &&
                            sqlite3_table_column_metadata(copy, nullptr, "texts", "text", nullptr, nullptr, nullptr,
                                                          nullptr, nullptr) == SQLITE_OK;
        sqlite3_finalize(check);
        sqlite3_close_v2(copy);
        return isGood;
    }
    // In place of the file that has just been set aside.
    bool OpenCopy(Values& values) {
        struct stat about {};
        std::error_code failed;
        if (!IsCopyGood() || stat(Copy().c_str(), &about) != 0 ||
            !std::filesystem::copy_file(Copy(), _file, std::filesystem::copy_options::overwrite_existing, failed))
            return false;
        Open(values);
        _copyTaken = about.st_mtime;
        return true;
    }

    // The copy grows by a few pages at a time, so that no commit waits for it; it replaces the last one when it is whole.
    bool CopyOn() {  // whether it isn't whole yet
        constexpr int Pages = 16;
        if (!_copy) {
            _copied = nullptr;
            std::filesystem::remove(Copy() + ".new");
            if (sqlite3_open((Copy() + ".new").c_str(), &_copied) == SQLITE_OK) {
                sqlite3_exec(_copied, "PRAGMA synchronous=OFF", nullptr, nullptr,
                             nullptr);  // Settled waits for the disk
                _copy = sqlite3_backup_init(_copied, "main", _database, "main");
            }
            if (!_copy) return EndCopy(false);
        }
        const int step = sqlite3_backup_step(_copy, Pages);
        return step == SQLITE_OK || step == SQLITE_BUSY || step == SQLITE_LOCKED || EndCopy(step == SQLITE_DONE);
    }
    bool EndCopy(bool isWhole) {
        if (!_copied) return false;
        sqlite3_backup_finish(std::exchange(_copy, nullptr));
        sqlite3_close_v2(std::exchange(_copied, nullptr));
        if (_settling.joinable()) _settling.join();
        _settling = std::thread([isWhole, copy = Copy()] {
            const std::string fresh = copy + ".new";
            std::error_code none;
            const int file = isWhole ? open(fresh.c_str(), O_RDONLY) : -1;
            if (file >= 0 && fsync(file) == 0)
                std::filesystem::rename(fresh, copy, none);
            else
                std::filesystem::remove(fresh, none);
            if (file >= 0) close(file);
        });
        return false;
    }

    void Run() {
        std::unique_lock lock(_mutex);
        while (true) {
            _wake.wait(lock, [this] { return _busy || _ending || _copying; });
            if (!_busy && _ending) return;
            if (!_busy) {
                lock.unlock();
                const bool goesOn = CopyOn();
                lock.lock();
                _copying = goesOn;
                continue;
            }
            lock.unlock();
            bool written = Write();
            if (!written) Settle(), written = Write();  // on a full disk the log has room to give back
            if (_lasting) Settle();
            lock.lock();
            if (written) _changes = {};
            _busy = false;
            _idle.notify_one();
            if (_pagesInLog < 4000) continue;
            lock.unlock();
            Settle();  // while nobody waits
            lock.lock();
        }
    }
    // Moves commits from the log that takes them into the file proper, and waits for the disk.
    void Settle() {
        sqlite3_wal_checkpoint_v2(_database, nullptr, SQLITE_CHECKPOINT_TRUNCATE, nullptr, nullptr);
        _pagesInLog = 0;
    }
    bool Write() {
        try {
            Execute("BEGIN IMMEDIATE");
            if (_changes.cleared) Execute("DELETE FROM texts");
            for (const auto& [key, text] : _changes.texts) {
                sqlite3_stmt* statement = text ? _set : _delete;
                sqlite3_bind_text(statement, 1, key.data(), static_cast<int>(key.size()), SQLITE_STATIC);
                if (text) sqlite3_bind_text(statement, 2, text->data(), static_cast<int>(text->size()), SQLITE_STATIC);
                const int result = sqlite3_step(statement);
                sqlite3_reset(statement);
                Check(result);
            }
            Execute("COMMIT");
            _isTold = false;
            return true;
        } catch (const std::exception& error) {
            if (!std::exchange(_isTold, true)) LogError(error.what());
            sqlite3_exec(_database, "ROLLBACK", nullptr, nullptr, nullptr);
            return false;
        }
    }

    std::string _file;
    sqlite3* _database = nullptr;
    sqlite3_stmt *_set = nullptr, *_delete = nullptr;
    sqlite3* _copied = nullptr;
    sqlite3_backup* _copy = nullptr;
    std::int64_t _copyTaken = 0;
    std::thread _settling;
    int _pagesInLog = 0;
    bool _isTold = false;  // that the disk takes nothing
    std::mutex _mutex;
    std::condition_variable _wake, _idle;
    Changes _changes;
    bool _busy = false, _lasting = false, _ending = false, _copying = false;
    std::thread _thread;
};

KeyValueStore::KeyValueStore(const std::string& file)
    : _unmarked(new Changes), _marked(new Changes), _values(new Values), _writer(new Writer(file, *_values)) {
    TakenFrom = _writer->CopyTaken();
}

KeyValueStore::~KeyValueStore() { WriteAll(); }

std::string KeyValueStore::Get(const std::string& key, const std::string& otherwise) const {
    auto found = _values->find(key);
    return found == _values->end() ? otherwise : *found->second;
}

bool KeyValueStore::Has(const std::string& key) const { return _values->contains(key); }

std::vector<std::string> KeyValueStore::Keys() const {
    std::vector<std::string> keys;
    for (const auto& [key, text] : *_values) keys.push_back(key);
    std::sort(keys.begin(), keys.end());
    return keys;
}

void KeyValueStore::Set(const std::string& key, std::string value) {
    Text& text = (*_values)[key];
    if (text && *text == value) return;
    text = std::make_shared<const std::string>(std::move(value));
    _unmarked->texts[key] = text;
}

void KeyValueStore::Delete(const std::string& key) {
    if (_values->erase(key)) _unmarked->texts[key] = nullptr;
}

void KeyValueStore::Clear() {
    _values->clear();
    _unmarked->texts.clear();
    _unmarked->cleared = true;
}

void KeyValueStore::SetTrial(bool on, std::function<bool(const std::string&)> lasts) {
    if (on == IsTrial()) return;
    _lasts = std::move(lasts);
    if (on) {
        Save();  // what was changed before it
        _before = std::make_unique<Values>(*_values);
    } else {
        *_unmarked = {};
        _values = std::move(_before);
    }
}

void KeyValueStore::Save() {
    if (IsTrial()) {
        _unmarked->cleared = false;
        std::erase_if(_unmarked->texts, [&](const auto& each) { return !_lasts || !_lasts(each.first); });
        for (const auto& [key, text] : _unmarked->texts)
            if (text)
                (*_before)[key] = text;
            else
                _before->erase(key);
    }
    if (!_unmarked->Empty()) _marked->Add(std::move(*_unmarked));
    _due = true;
}

void KeyValueStore::KeepCopy() {
    if (_writer && _isWhole && !IsTrial() && !std::exchange(_isCopied, true)) _writer->KeepCopy();
}
bool KeyValueStore::TakeCopy() {
    if (!_writer || !_writer->TakeCopy(*_values)) return false;
    TakenFrom = _writer->CopyTaken();
    return true;
}

std::string KeyValueStore::SetAside(const std::string& key) {
    _isWhole = false;
    auto found = _values->find(key);
    if (found == _values->end()) return "";
    std::string spare;
    int number = 0;
    do spare = key + ".unreadable" + std::to_string(++number);
    while (Has(spare));
    Set(spare, *found->second);
    Delete(key);
    return spare;
}

void KeyValueStore::EndFrame() {
    if (_due) Saving.Fire();
    Write(false);
}

void KeyValueStore::WriteAll() {
    Saving.Fire();
    Save();
    Write(true);
    Write(false);  // waits
}

void KeyValueStore::Write(bool lasting) {
    if (!_writer) return;
    if (_writing) {
        Changes left = _writer->Wait();  // what the disk refused comes again with the next Save
        _writing = false;
        const bool refuses = !left.Empty();
        if (refuses) {
            left.Add(std::move(*_marked));
            *_marked = std::move(left);
        }
        if (refuses != std::exchange(_refusing, refuses)) Refusing.Fire(refuses);
    }
    const bool due = std::exchange(_due, false) && !_marked->Empty();
    if (!due && !lasting) return;
    _writer->Give(std::exchange(*_marked, {}), lasting);
    _writing = true;
}

void KeyValueStore::Abandon() { _writer = nullptr; }

}  // namespace engine
