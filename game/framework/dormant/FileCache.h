#pragma once
// Keeps copies of remote files, so that they are there without a connection. Copies may be scrambled, and the index is.

#include "engine/container/Container.h"
#include "engine/core/Fields.h"
#include "engine/time/Routine.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
class App;
class Clock;
class Files;
class Random;
class Reachability;
class Web;
}  // namespace engine

namespace framework {

struct FileItem {
    std::string Url, File;
    int Version = 0;  // a copy of a negative version is thrown away and fetched anew
    bool Encrypted = false;
    std::int64_t Timestamp = 0;  // seconds since 1601
    std::int64_t Lifetime = 0;   // in seconds; 0 for ever
    FIELDS(Url, File, Version, Encrypted, Timestamp, Lifetime)
};

// Mixes texts: the same name for an installation in each run.
struct StringRandom {
    using Mix = unsigned char (*)(unsigned char byte, unsigned char password, unsigned char offset);
    static unsigned char Q(unsigned char byte, unsigned char password, unsigned char offset);
    static unsigned char P(unsigned char byte, unsigned char password, unsigned char offset);  // undoes Q
    static char NearestAscii(unsigned char code);  // a letter or digit of the file names' alphabet
    static std::string Secure(std::string_view value, std::string_view password, std::string_view offset, Mix mix);
    static std::string Filename(engine::Random& random, int length, int extension);
};

class FileDatabase final : public engine::Implements<> {
public:
    FileDatabase(engine::Files& files, engine::Clock& clock, engine::Random& random, engine::App& app);

    const FileItem* Cached(const std::string& url) const;
    bool Cached(const std::string& url, int version) const;
    bool Exists(const std::string& url) const;
    void Save(const std::string& url, int version, const std::string& data, bool encrypted);
    void Save(const std::string& url, const std::string& data);
    void Save(FileItem& item, const std::string& data);
    std::optional<std::string> Load(const FileItem& item) const;
    void Delete(const FileItem& item, bool andFile);
    void Actualize();  // drops what is gone or too old
    std::string FullName(const FileItem& item) const;

private:
    bool Write(FileItem& item, const std::string& data);
    void WriteIndex();
    std::string UniqueName() const;

    engine::Files& _files;
    engine::Clock& _clock;
    engine::Random& _random;
    std::vector<FileItem> _list;
    FileItem _index;
};

// Fetches one file; offline, or when that fails, it takes the copy.
class FileLoader final : public engine::Trackable {
public:
    FileLoader(FileDatabase& database, engine::Web& web, engine::Reachability& reachability, const std::string& url,
               int version);
    FileLoader(FileDatabase& database, engine::Web& web, engine::Reachability& reachability, FileItem item);

    engine::Routine Load();
    bool IsDone() const { return _isDone; }
    float Progress() const { return _isDone ? 1.f : 0.f; }
    const std::string& Data() const { return _data; }
    engine::Callback<const std::string&> Callback;

private:
    engine::Routine Download(bool orCopy);
    void Done(std::string data);
    bool TakeCopy();

    FileDatabase& _database;
    engine::Web& _web;
    engine::Reachability& _reachability;
    FileItem _item;
    bool _isDone = false;
    std::string _data;
};

}  // namespace framework
