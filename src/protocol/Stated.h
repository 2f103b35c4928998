// A field without a default, for rules that depend on what client and server each fill in. The compiler names whoever
// leaves out a new one, which would otherwise be a silent "no" on that side.
#pragma once

template <typename T>
class Stated {
public:
    constexpr Stated(T value) : value(value) {}
    constexpr operator T() const { return value; }

private:
    T value;
};
