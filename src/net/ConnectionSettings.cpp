/*
 * Reads the scrambler key from a settings file and carries it as text. HideScramblerKey writes it
 * into one of three texts of equal length, PickKeyText finds that text by a digit sum, and
 * ReadKeyText turns it back into three integers.
 */
#include "net/ConnectionSettings.h"

#include "engine/Ciphers.h"
#include "engine/Files.h"
#include "engine/Json.h"

#include <charconv>

List<int> ReadScramblerKey(const std::string& path) {
    Json numbers = Json::Parse(Files::Read(path).value_or(""))["scramblerKey"];
    List<int> key;
    for (int i = 0; i < numbers.Count(); i++) key.Add(numbers[i].Int());
    if (key.Count() == 3) return key;
    Log::Error("{} has no scrambler key of three integers: messages travel in clear", path);
    return {};
}

static constexpr size_t DigitsOfNumber = 8;

static int DigitSum(std::string_view text) {
    int sum = 0;
    // The bit 0x20 makes letters small, so B and b both count 11.
    for (char digit : text) sum += digit <= '9' ? digit - '0' : (digit | 0x20) - 'a' + 10;
    return sum;
}

KeyTexts HideScramblerKey(const List<int>& key) {
    const std::string chance = Ciphers::RandomBytes(1);
    const int carrier = static_cast<uint8_t>(chance[0]) % 3;
    KeyTexts texts;
    // 12 random bytes give 24 digits, as many as the key's.
    for (std::string& text : texts) text = Ciphers::ToHex(Ciphers::RandomBytes(3 * DigitsOfNumber / 2));
    std::string& held = texts[static_cast<size_t>(carrier)];
    held.clear();
    for (int number : key) held += fmt::format("{:08x}", static_cast<uint32_t>(number));
    // A last digit makes the sum of each text's digits say which text holds the key. Only that of the first text is
    // read.
    for (std::string& text : texts) text += static_cast<char>('0' + (carrier + 3 - DigitSum(text) % 3) % 3);
    return texts;
}

// With carrier 2 and a first sum of 100, HideScramblerKey adds the digit 1, and 101 % 3 is 2
// again. abs keeps the index valid when other characters make the sum negative.
const std::string& PickKeyText(const KeyTexts& texts) {
    return texts[static_cast<size_t>(std::abs(DigitSum(texts[0]) % 3))];
}

List<int> ReadKeyText(std::string_view text) {
    List<int> key;
    for (size_t at = 0; at < 3 * DigitsOfNumber; at += DigitsOfNumber) {
        if (text.size() < at + DigitsOfNumber) return {};
        const char* from = text.data() + at;
        uint32_t number = 0;
        auto [end, error] = std::from_chars(from, from + DigitsOfNumber, number, 16);
        // All eight digits must be hexadecimal; ffffffff becomes -1. Text behind the 24th digit,
        // such as the added one, is ignored.
        if (error != std::errc() || end != from + DigitsOfNumber) return {};
        key.Add(static_cast<int>(number));
    }
    return key;
}
