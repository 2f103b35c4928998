// Types for the fields of packet records. Records are sent just as they lie in memory, so these types are little-endian
// and have no padding.
#pragma once

#include "engine/Containers.h"

// Writes a text into a field of `count` units, with a closing zero. A longer text is cut between characters.
void WriteUnits(std::string_view text, char16_t* units, int count);
// Reads a field up to its first zero, or to its end.
std::string ReadUnits(const char16_t* units, int count);

// A text of at most N - 1 UTF-16 units. A longer text is cut between characters.
template <int N>
class WText {
public:
    static constexpr int MaxLength = N - 1;

    WText() = default;
    WText(std::string_view text) { *this = text; }
    WText& operator=(std::string_view text) {
        WriteUnits(text, units, N);
        return *this;
    }
    std::string Text() const { return ReadUnits(units, N); }
    operator std::string() const { return Text(); }
    bool Empty() const { return units[0] == 0; }
    bool operator==(std::string_view text) const { return Text() == text; }

private:
    char16_t units[N]{};
};

// A text of at most N - 1 bytes in UTF-8, such as a token.
template <int N>
class AText {
public:
    static constexpr int MaxLength = N - 1;

    AText() = default;
    AText(std::string_view text) { *this = text; }
    AText& operator=(std::string_view text) {
        size_t length = std::min<size_t>(text.size(), MaxLength);
        while (length > 0 && length < text.size() && (text[length] & 0xC0) == 0x80) length--;
        std::memcpy(bytes, text.data(), length);
        std::fill(bytes + length, bytes + N, '\0');
        return *this;
    }
    std::string Text() const { return {bytes, static_cast<size_t>(std::find(bytes, bytes + N, '\0') - bytes)}; }
    operator std::string() const { return Text(); }
    bool Empty() const { return bytes[0] == 0; }
    bool operator==(std::string_view text) const { return Text() == text; }

private:
    char bytes[N]{};
};

// A flag of four bytes or of one. It's sent as 0 or 1, and every other number is read as true.
template <typename Number>
class WireFlag {
public:
    WireFlag() = default;
    explicit WireFlag(bool on) : value(on) {}
    WireFlag& operator=(bool on) {
        value = on;
        return *this;
    }
    operator bool() const { return value != 0; }

private:
    Number value = 0;
};
using Bool32 = WireFlag<uint32_t>;
using Bool8 = WireFlag<uint8_t>;

// An array of fixed length.
template <typename T, int N>
using WireArray = Array<T, N>;

// Bytes without a meaning, which are sent all the same.
template <int N>
class WireGap {
    uint8_t bytes[N]{};
};
