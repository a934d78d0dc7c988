#include "engine/scene/Recording.h"

#include "engine/scene/ComponentType.h"

#include <bit>

namespace engine {
namespace {

std::uint64_t Hash(std::string_view name) {
    std::uint64_t hash = 14695981039346656037u;
    for (const char c : name) hash = (hash ^ static_cast<unsigned char>(c)) * 1099511628211u;
    return hash;
}

}  // namespace

// A field is its name's hash, the place behind it, then its value; a record the place behind it, then its fields.
class Recording::Recorder final : public Fields {
public:
    explicit Recorder(Recording& to) : _data(to._data), _texts(to._texts), _referents(to._referents) {}

private:
    bool Reading() const override { return false; }
    bool Enter(std::string_view name) override {
        _data.push_back(Hash(name));
        return Open();
    }
    bool Enter(std::size_t) override { return Open(); }
    bool Open() {
        _open.push_back(_data.size());
        _data.push_back(0);
        return true;
    }
    void Leave() override {
        _data[_open.back()] = _data.size();
        _open.pop_back();
    }
    bool BeginRecord() override { return Open(); }
    void EndRecord() override { Leave(); }
    bool BeginList(std::size_t& size) override {
        _data.push_back(size);
        return true;
    }
    void EndList() override {}
    void Bool(bool& value) override { _data.push_back(value); }
    void Integer(std::int64_t& value) override { _data.push_back(static_cast<std::uint64_t>(value)); }
    void Unsigned(std::uint64_t& value) override { _data.push_back(value); }
    void Real(float& value) override { _data.push_back(std::bit_cast<std::uint32_t>(value)); }
    void Real(double& value) override { _data.push_back(std::bit_cast<std::uint64_t>(value)); }
    void Enum(std::int64_t& value, const EnumNames&) override { Integer(value); }
    bool Present(bool present) override {
        _data.push_back(present);
        return present;
    }
    void String(std::string& value) override {
        _data.push_back(_texts.size());
        _texts.push_back(value);
    }
    void Refer(Reference& reference) override {
        _data.push_back(_referents.size());
        _referents.push_back(static_cast<SceneReference&>(reference).Get());
    }

    std::vector<std::uint64_t>& _data;
    std::vector<std::string>& _texts;
    std::vector<Referent>& _referents;
    std::vector<std::size_t> _open;
};

class Recording::Player final : public Fields {
public:
    Player(const Recording& from, const std::function<Referent(const Referent&)>& twin) : _from(from), _twin(twin) {}

private:
    std::uint64_t Next() { return _from._data[_at++]; }
    bool Reading() const override { return true; }
    bool Enter(std::string_view name) override {
        const std::uint64_t hash = Hash(name);
        const auto [start, end] = _records.back();
        // As a rule it is the next one; else it is looked for among all.
        for (bool again : {false, true}) {
            for (std::size_t at = again ? start : _at; at < end; at = _from._data[at + 1])
                if (_from._data[at] == hash) {
                    _at = at + 2;
                    _ends.push_back(_from._data[at + 1]);
                    return true;
                }
        }
        return false;
    }
    bool Enter(std::size_t) override {
        _ends.push_back(Next());
        return true;
    }
    void Leave() override {
        _at = _ends.back();
        _ends.pop_back();
    }
    bool BeginRecord() override {
        const std::size_t end = Next();
        _records.push_back({_at, end});
        return true;
    }
    void EndRecord() override {
        _at = _records.back().end;
        _records.pop_back();
    }
    bool BeginList(std::size_t& size) override {
        size = Next();
        return true;
    }
    void EndList() override {}
    void Bool(bool& value) override { value = Next(); }
    void Integer(std::int64_t& value) override { value = static_cast<std::int64_t>(Next()); }
    void Unsigned(std::uint64_t& value) override { value = Next(); }
    void Real(float& value) override { value = std::bit_cast<float>(static_cast<std::uint32_t>(Next())); }
    void Real(double& value) override { value = std::bit_cast<double>(Next()); }
    void Enum(std::int64_t& value, const EnumNames&) override { Integer(value); }
    bool Present(bool) override { return Next(); }
    void String(std::string& value) override { value = _from._texts[Next()]; }
    void Refer(Reference& reference) override {
        static_cast<SceneReference&>(reference).Set(_twin(_from._referents[Next()]));
    }

    struct Record {
        std::size_t start, end;
    };
    const Recording& _from;
    const std::function<Referent(const Referent&)>& _twin;
    std::size_t _at = 0;
    std::vector<Record> _records;
    std::vector<std::size_t> _ends;
};

void Recording::Take(Component& from) {
    _data.clear(), _texts.clear(), _referents.clear();
    Recorder recorder(*this);
    from.GetType().describe(from, recorder);
}

void Recording::Give(Component& to, const std::function<Referent(const Referent&)>& twin) const {
    Player player(*this, twin);
    to.GetType().describe(to, player);
}

}  // namespace engine
