/*
 * Reads the scrambler key from a JSON file, and carries it through three hexadecimal texts:
 * HideScramblerKey writes them, PickKeyText finds the holder, and ReadKeyText turns it back into
 * numbers.
 */
#include "net/ScramblerKey.h"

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

static size_t PlaceOfKey(const KeyTexts& texts) {
    int sum = 0;
    for (char digit : texts[0]) sum += digit <= '9' ? digit - '0' : (digit | 0x20) - 'a' + 10;
    // The digits "1f" add up to 1 + 15 = 16, and 16 % 3 = 1 picks the second text.
    return static_cast<size_t>(std::abs(sum % 3));
}

KeyTexts HideScramblerKey(const List<int>& key) {
    KeyTexts texts;
    size_t holder = 0;
    while (holder == 0) { // the first text can't hold the key, since that would change its digits
        // 12 random bytes give 24 digits, the length of a key of three numbers.
        for (std::string& text : texts) text = Ciphers::ToHex(Ciphers::RandomBytes(3 * DigitsOfNumber / 2));
        holder = PlaceOfKey(texts);
    }
    texts[holder].clear();
    // The cast keeps negative numbers at eight digits: -1 becomes ffffffff, which ReadKeyText
    // casts back.
    for (int number : key) texts[holder] += fmt::format("{:08x}", static_cast<uint32_t>(number));
    return texts;
}

const std::string& PickKeyText(const KeyTexts& texts) {
    return texts[PlaceOfKey(texts)];
}

List<int> ReadKeyText(std::string_view text) {
    List<int> key;
    for (size_t at = 0; at < 3 * DigitsOfNumber; at += DigitsOfNumber) {
        if (text.size() < at + DigitsOfNumber) return {};
        const char* from = text.data() + at;
        uint32_t number = 0;
        auto [end, error] = std::from_chars(from, from + DigitsOfNumber, number, 16);
        // from_chars stops at a character that isn't a hexadecimal digit without reporting an
        // error, so the end is compared too.
        if (error != std::errc() || end != from + DigitsOfNumber) return {};
        key.Add(static_cast<int>(number));
    }
    return key;
}
