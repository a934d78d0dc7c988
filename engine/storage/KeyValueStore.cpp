#include "engine/storage/KeyValueStore.h"

#include "engine/core/Log.h"

#include <sqlite3.h>

#include <algorithm>
#include <condition_variable>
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
            values.clear();
            LogError("[KeyValueStore] " + file + " is damaged (" + damage.what() + "), kept as " + SetFileAside());
            Open(values);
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
        Close();
    }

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
        if (sqlite3_db_readonly(_database, "main"))  // told now, not at each save
            throw std::runtime_error("[KeyValueStore] " + _file + " can't be written");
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

    void Run() {
        std::unique_lock lock(_mutex);
        while (true) {
            _wake.wait(lock, [this] { return _busy || _ending; });
            if (!_busy) return;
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
            return true;
        } catch (const std::exception& error) {
            LogError(error.what());
            sqlite3_exec(_database, "ROLLBACK", nullptr, nullptr, nullptr);
            return false;
        }
    }

    std::string _file;
    sqlite3* _database = nullptr;
    sqlite3_stmt *_set = nullptr, *_delete = nullptr;
    int _pagesInLog = 0;
    std::mutex _mutex;
    std::condition_variable _wake, _idle;
    Changes _changes;
    bool _busy = false, _lasting = false, _ending = false;
    std::thread _thread;
};

KeyValueStore::KeyValueStore(const std::string& file)
    : _unmarked(new Changes), _marked(new Changes), _values(new Values), _writer(new Writer(file, *_values)) {}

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

void KeyValueStore::SetTrial(bool on) {
    if (on == IsTrial()) return;
    if (on) {
        Save();  // what was changed before it
        _before = std::make_unique<Values>(*_values);
    } else {
        *_unmarked = {};
        _values = std::move(_before);
    }
}

void KeyValueStore::Save() {
    if (IsTrial()) *_unmarked = {};
    if (!_unmarked->Empty()) _marked->Add(std::move(*_unmarked));
    _due = true;
}

std::string KeyValueStore::SetAside(const std::string& key) {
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
        if (!left.Empty()) {
            left.Add(std::move(*_marked));
            *_marked = std::move(left);
        }
    }
    const bool due = std::exchange(_due, false) && !_marked->Empty();
    if (!due && !lasting) return;
    _writer->Give(std::exchange(*_marked, {}), lasting);
    _writing = true;
}

void KeyValueStore::Abandon() { _writer = nullptr; }

}  // namespace engine
