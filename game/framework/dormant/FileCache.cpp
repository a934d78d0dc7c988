/*
 * Keeps fetched files in the saves' folder "Files", each under a random name, with a mixed JSON
 * index beside them that ties URLs to names, versions and ages. A FileLoader picks the URL's entry
 * when it is built, and its Load then either hands out the stored copy or downloads the text and
 * passes it to FileDatabase. Each Save or Delete there changes the list in memory and then
 * rewrites the whole index. A mixed file takes its password from its own name, so it can't be read
 * once renamed.
 */
#include "game/framework/dormant/FileCache.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Random.h"
#include "engine/device/App.h"
#include "engine/device/Reachability.h"
#include "engine/storage/Files.h"
#include "engine/time/Clock.h"
#include "engine/time/Date.h"
#include "engine/web/Web.h"
#include "game/framework/dormant/Texts.h"

namespace framework {
namespace {

// The constructor of FileDatabase cuts pieces out of a seed of at least NameLength characters; its
// furthest piece ends at 28, so a smaller NameLength needs other cuts.
constexpr int NameLength = 32, ExtensionLength = 8;

struct FileContainer {
    std::vector<FileItem> List;
    FIELDS(List)
};

// A copy's own name mixes it.
std::string Mixed(const FileItem& item, std::string data, StringRandom::Mix mix) {
    // The name before the dot is the password and the rest the offset, both repeated over the
    // data. Reading must use P where writing used Q, with the same name.
    if (!item.Encrypted) return data;
    const std::size_t dot = item.File.find('.');
    const std::string password = item.File.substr(0, dot), offset = item.File.substr(dot + 1);
    for (std::size_t i = 0; i < data.size(); ++i)
        data[i] = char(mix(data[i], password[i % password.size()], offset[i % offset.size()]));
    return data;
}

}  // namespace

// Sums wrap at 256, which P relies on to get back: byte 65, password 3 and offset 200 give 66 +
// 200 = 266, stored as 10; P takes 10 - 200, which wraps to 66, and 66 ^ 3 is 65 again.
unsigned char StringRandom::Q(unsigned char byte, unsigned char password, unsigned char offset) {
    return static_cast<unsigned char>((byte ^ password) + offset);
}
unsigned char StringRandom::P(unsigned char byte, unsigned char password, unsigned char offset) {
    return static_cast<unsigned char>(byte - offset) ^ password;
}
// A code outside the alphabet is mapped by its remainder, not by closeness. Several codes share a
// letter, so what Secure makes can't be turned back.
char StringRandom::NearestAscii(unsigned char code) {
    return StringUtils::Alphabet.find(char(code)) != StringUtils::Alphabet.npos
               ? char(code)
               : StringUtils::Alphabet[code % StringUtils::Alphabet.size()];
}
// Password and offset must not be empty, since the position is taken modulo their sizes.
std::string StringRandom::Secure(std::string_view value, std::string_view password, std::string_view offset, Mix mix) {
    std::string text;
    for (std::size_t i = 0; i < value.size(); ++i)
        text += NearestAscii(mix(value[i], password[i % password.size()], offset[i % offset.size()]));
    return text;
}
std::string StringRandom::Filename(engine::Random& random, int length, int extension) {
    const std::string name = StringUtils::Random(random, length);
    return name + "." + StringUtils::Random(random, extension);
}

FileDatabase::FileDatabase(engine::Files& files, engine::Clock& clock, engine::Random& random, engine::App& app)
    : _files(files), _clock(clock), _random(random) {
    // The identifier is repeated until the cuts below fit: one of 12 characters grows to 24, then
    // 36. It must not be empty, or the loop wouldn't end.
    std::string seed = app.Identifier;
    while (seed.size() < NameLength) seed += app.Identifier;
    const std::string_view all = seed;
    // The name has to be set before Load, being both path and password of the index. It depends on
    // the identifier, company and product alone; if one of them changes, the old index is no
    // longer found.
    _index.File =
        StringRandom::Secure(all.substr(0, NameLength), all.substr(2, 16), app.Company, StringRandom::Q) + "." +
        StringRandom::Secure(all.substr(8, ExtensionLength), all.substr(16, 12), app.Product, StringRandom::P);
    _index.Encrypted = true;
    const auto json = Load(_index);
    if (!json) return;
    FileContainer stored;
    if (engine::FromJson(*json, stored))
        _list = std::move(stored.List);
    else
        engine::LogError("[FileDatabase.Load] Error when parsing JSON");
    Actualize();
}

std::string FileDatabase::FullName(const FileItem& item) const {
    return engine::Files::Join(engine::Files::Join(_files.Saves(), "Files"), item.File);
}

// The pointer leads into _list and holds only until the list changes, so the callers here copy the
// item at once.
const FileItem* FileDatabase::Cached(const std::string& url) const {
    return engine::FindBy(_list, &FileItem::Url, url);
}
bool FileDatabase::Cached(const std::string& url, int version) const {
    const FileItem* item = Cached(url);
    return item && item->Version == version;
}
// Asks the disk too, because a file may have vanished while its entry is still listed.
bool FileDatabase::Exists(const std::string& url) const {
    const FileItem* item = Cached(url);
    return item && _files.Exists(FullName(*item));
}

std::string FileDatabase::UniqueName() const {
    FileItem item;
    do item.File = StringRandom::Filename(_random, NameLength, ExtensionLength);
    while (_files.Exists(FullName(item)));
    return item.File;
}

void FileDatabase::Save(const std::string& url, int version, const std::string& data, bool encrypted) {
    FileItem item{.Url = url, .Version = version, .Encrypted = encrypted};
    Save(item, data);
}
// A known URL keeps its file name, version and lifetime, so its file is overwritten in place; an
// unknown one starts at version 0, mixed.
void FileDatabase::Save(const std::string& url, const std::string& data) {
    const FileItem* cached = Cached(url);
    FileItem item = cached ? *cached : FileItem{.Url = url, .Encrypted = true};
    Save(item, data);
}

bool FileDatabase::Write(FileItem& item, const std::string& data) {
    if (!_files.Write(FullName(item), Mixed(item, data, StringRandom::Q))) return false;
    // Stamped after the write succeeded, so a failed one leaves the old age.
    item.Timestamp = engine::Date::SecondsSince1601(_clock.UtcTicks());
    return true;
}

// The file is written before the list is touched: if that fails, the earlier entry stays.
// Afterwards a URL has one entry, and a file it had under another name is deleted.
void FileDatabase::Save(FileItem& item, const std::string& data) {
    if (item.File.empty()) item.File = UniqueName();
    if (!Write(item, data)) return engine::LogError("Exception: can't store " + item.Url);
    std::erase_if(_list, [&](const FileItem& each) {
        if (each.Url == item.Url && each.File != item.File) _files.Delete(FullName(each));
        return each.Url == item.Url;
    });
    _list.push_back(item);
    WriteIndex();
}

void FileDatabase::WriteIndex() { Write(_index, engine::ToJson(FileContainer{_list})); }

std::optional<std::string> FileDatabase::Load(const FileItem& item) const {
    const std::string path = FullName(item);
    auto data = _files.Exists(path) ? _files.Read(path) : std::nullopt;
    return data ? std::optional(Mixed(item, std::move(*data), StringRandom::P)) : std::nullopt;
}

void FileDatabase::Delete(const FileItem& item, bool andFile) {
    // Copied first, because item may itself be an element of _list, and erasing shifts the
    // elements under the reference.
    const std::string url = item.Url;
    if (andFile && !item.File.empty()) _files.Delete(FullName(item));
    std::erase_if(_list, [&](const FileItem& each) { return each.Url == url; });
    WriteIndex();
}

// Walks a copy of the list, since Delete erases from the original. With a lifetime of 60 and a
// timestamp of 1000, an item stays at 1060 and goes at 1061.
void FileDatabase::Actualize() {
    const std::int64_t now = engine::Date::SecondsSince1601(_clock.UtcTicks());
    for (const FileItem& item : std::vector<FileItem>(_list))
        if (!_files.Exists(FullName(item)) || (item.Lifetime > 0 && item.Lifetime < now - item.Timestamp))
            Delete(item, true);
}

FileLoader::FileLoader(FileDatabase& database, engine::Web& web, engine::Reachability& reachability,
                       const std::string& url, int version)
    : _database(database), _web(web), _reachability(reachability) {
    // A stored version 3 serves a request for 2 or 3. A request for 4 starts an item without a
    // file name, which Load takes as having no copy to fall back on.
    const FileItem* cached = database.Cached(url);
    _item = cached && cached->Version >= version ? *cached : FileItem{.Url = url, .Version = version};
}
FileLoader::FileLoader(FileDatabase& database, engine::Web& web, engine::Reachability& reachability, FileItem item)
    : _database(database), _web(web), _reachability(reachability), _item(std::move(item)) {
    const FileItem* cached = database.Cached(_item.Url);
    if (cached && cached->Version >= _item.Version) _item = *cached;
}

engine::Routine FileLoader::Load() {
    // Clearing the name also keeps Download from falling back on the deleted copy, and makes Save
    // draw a new name.
    if (_item.Version < 0 && !_item.File.empty()) {
        _database.Delete(_item, true);
        _item.File.clear();
    }
    // If the copy can't be read, the download is tried even though the network seems away.
    if (!_item.File.empty() && !_reachability.Reachable() && TakeCopy()) co_return;
    co_await Download(!_item.File.empty());
}

engine::Routine FileLoader::Download(bool orCopy) {
    const auto request = _web.Get(_item.Url);
    co_await request;
    const engine::WebAnswer& answer = request->Answer();
    if (answer.Ok()) {
        // Saved before Done, so that a listener can already find the copy in the database.
        _database.Save(_item, answer.Body);
        Done(answer.Body);
    } else if (!orCopy || !TakeCopy()) {
        // Without an answer or a copy, IsDone stays false and Callback isn't called.
        engine::Log("Url:" + _item.Url + "\nError:" + answer.Error);
    }
}

bool FileLoader::TakeCopy() {
    auto data = _database.Load(_item);
    if (data)
        Done(std::move(*data));
    else
        _database.Delete(_item, false);
    return data.has_value();
}

void FileLoader::Done(std::string data) {
    // Data and flag are set before the call, so a listener that asks the loader sees it finished.
    _data = std::move(data);
    _isDone = true;
    Callback(_data);
}

}  // namespace framework

SERVICE(framework::FileDatabase)
