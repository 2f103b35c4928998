/*
 * Short forms for looking up texts, writing numbers and showing toasts; the toasts look up their
 * own text, so they are given keys and not finished sentences.
 */
#include "ui/framework/Words.h"

#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "ui/framework/SimpleAlarmManager.h"

std::string Words(const std::string& key) {
    return GameMain::GetTranslationFile(key);
}

std::string Words(const std::string& key, const std::string& source) {
    return GameMain::GetAutoTranslate(key, source);
}

std::string Amount(int64_t amount) {
    // Groups the thousands and still writes a zero: 1234567 gives 1,234,567 and 0 gives 0.
    return FormatNumber(amount, "#,##0");
}

void ToastWords(const std::string& key, bool isGood) {
    SimpleAlarmManager::Toast(Words(key), isGood);
}

void ToastWords(const std::string& key, const char* source) {
    SimpleAlarmManager::Toast(Words(key, source));
}
