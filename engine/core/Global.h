#pragma once
#include <utility>

namespace engine {

enum class Renew { WithProgram, WithScene };

// A value of the whole process that outlives scenes. It is back at its initial value when the program starts (tests
// start it several times), or when a scene does: `static inline Global<bool> IsImmortal{false};`
class GlobalBase {
public:
    GlobalBase(const GlobalBase&) = delete;
    static void RenewAll(Renew when);  // a program's start renews both kinds

protected:
    explicit GlobalBase(Renew when);
    ~GlobalBase();
    virtual void Reset() = 0;

private:
    Renew _when;
    GlobalBase* _next;
};

template <class T>
class Global final : public GlobalBase {
public:
    explicit Global(T initial = {}, Renew when = Renew::WithProgram)
        : GlobalBase(when), _initial(initial), _value(std::move(initial)) {}

    template <class V = T>
    Global& operator=(V&& value) {
        return _value = std::forward<V>(value), *this;
    }
    operator const T&() const { return _value; }
    T& operator*() { return _value; }
    const T& operator*() const { return _value; }
    T* operator->() { return &_value; }
    const T* operator->() const { return &_value; }

private:
    void Reset() override { _value = _initial; }
    const T _initial;
    T _value;
};

}  // namespace engine
