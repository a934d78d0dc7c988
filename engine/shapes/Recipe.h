#pragma once
// The text of a shape, sprite or sound, as its maker reads it: loose where people write (a number or a list, comments),
// strict about names, since what nobody asked for is misspelt.

#include "engine/core/Maths.h"

#include <atomic>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

// While it lives, whatever this thread finds wrong belongs to this text. Each fault is one line in the log, however
// often it is met. What was made from a text with faults isn't kept: so the lines come again until it is mended.
class Proof final {
public:
    explicit Proof(std::string place);
    ~Proof();
    Proof(const Proof&) = delete;
    bool Clean() const { return _clean; }
    static void Fault(const std::string& what);
    static void Fault(const std::string& place, const std::string& what);

private:
    std::string _place;
    bool _clean = true;
    Proof* _outer;
};

class Recipe final {
public:
    // An unreadable text gives an empty recipe and a log line with its place.
    static Recipe Parse(const std::string& text, std::string_view place);

    // An absent member or item is an empty recipe, which answers every question with the fallback.
    const Recipe& operator[](std::string_view name) const;
    const Recipe& operator[](std::size_t index) const;
    std::size_t Size() const { return _kind == List ? _items.size() : 0; }
    explicit operator bool() const { return _kind != None; }
    bool Has(std::string_view name) const;

    bool IsNumber() const { return _kind == Number; }
    bool IsText() const { return _kind == Text; }
    bool IsList() const { return _kind == List; }
    bool IsRecord() const { return _kind == Record; }

    float Float(float fallback = 0) const { return _kind == Number ? static_cast<float>(_number) : fallback; }
    double Double(double fallback = 0) const { return _kind == Number ? _number : fallback; }
    int Int(int fallback = 0) const { return _kind == Number ? static_cast<int>(_number) : fallback; }
    int Count(int fallback, int least, int most) const { return std::clamp(Int(fallback), least, most); }
    bool Bool(bool fallback = false) const { return _kind == Number ? _number != 0 : fallback; }  // true is 1
    std::string String(std::string_view fallback = {}) const { return std::string(_kind == Text ? _text : fallback); }
    Vector2 Pair(Vector2 fallback = {}) const;    // a lone number stands for both
    Vector3 Vector(Vector3 fallback = {}) const;  // a lone number stands for all three
    std::vector<float> Floats() const;            // a lone number is a list of one
    std::vector<Vector3> Points() const;          // z may be left out

    // A text, or a list of them.
    std::vector<std::string> Texts() const;
    const std::vector<std::pair<std::string, Recipe>>& Members() const {  // all count as read
        for (auto& member : _members) member.second.Mark();
        return _members;
    }

    // This one, and all that is written in it; that doesn't count as read.
    template <class See>
    void Walk(const See& see) const {
        see(*this);
        for (auto& member : _members) member.second.Walk(see);
        for (const Recipe& item : _items) item.Walk(see);
    }

    // For a member that is of no use here, but isn't misspelt either.
    void Skip() const {
        Walk([](const Recipe& part) { part.Mark(); });
    }

    // Which of these words it is, from 0; another one is a fault, and the first stands for it.
    int OneOf(std::initializer_list<std::string_view> words) const;

    // Logs each member that was never asked for.
    void ReportUnread(std::string_view place) const;

private:
    friend struct RecipeReader;
    void Mark() const { std::atomic_ref(_read).store(true, std::memory_order_relaxed); }  // threads share some texts
    enum Kind : char { None, Number, Text, List, Record } _kind = None;
    mutable bool _read = false;
    double _number = 0;
    std::string _text;
    std::vector<Recipe> _items;
    std::vector<std::pair<std::string, Recipe>> _members;
};

}  // namespace engine
