#include "game/Localization.h"

#include "engine/Files.h"
#include "engine/Log.h"

#include <filesystem>

// The next field of a sheet. `endsLine` tells whether its line ends with it.
static std::string TakeField(std::string_view& sheet, char separator, bool& endsLine) {
    std::string field;
    bool isQuoted = !sheet.empty() && sheet[0] == '"';
    if (isQuoted) sheet.remove_prefix(1);
    while (isQuoted && !sheet.empty()) {
        size_t quote = std::min(sheet.find('"'), sheet.size());
        field += sheet.substr(0, quote);
        sheet.remove_prefix(std::min(quote + 1, sheet.size()));
        isQuoted = !sheet.empty() && sheet[0] == '"';
        if (isQuoted) {
            field += '"';
            sheet.remove_prefix(1);
        }
    }
    const char ends[] = {separator, '\n', '\r'};
    size_t end = std::min(sheet.find_first_of({ends, 3}), sheet.size());
    field += sheet.substr(0, end);
    sheet.remove_prefix(end);
    endsLine = sheet.empty() || sheet[0] != separator;
    if (sheet.starts_with("\r\n")) sheet.remove_prefix(1);
    if (!sheet.empty()) sheet.remove_prefix(1);
    return field;
}

std::string LanguageSource::Import(std::string_view sheet, char separator) {
    if (sheet.starts_with("\xEF\xBB\xBF")) sheet.remove_prefix(3);
    std::vector<Texts*> columns;
    bool endsLine = false;
    TakeField(sheet, separator, endsLine); // the name of the term's column
    while (!endsLine) columns.push_back(&languages[TakeField(sheet, separator, endsLine)]);
    int count = 0;
    while (!sheet.empty()) {
        std::string term = TakeField(sheet, separator, endsLine);
        count += !term.empty();
        for (size_t column = 0; !endsLine; column++) {
            std::string text = TakeField(sheet, separator, endsLine);
            if (column < columns.size() && !term.empty()) columns[column]->insert_or_assign(term, std::move(text));
        }
    }
    return fmt::format("{} terms in {} languages", count, columns.size());
}

const std::string* LanguageSource::Find(std::string_view language, std::string_view term) const {
    auto texts = languages.find(language);
    if (texts == languages.end()) return nullptr;
    auto text = texts->second.find(term);
    return text == texts->second.end() ? nullptr : &text->second;
}

Handlers<> Localization::Changed;
Handlers<std::string_view> Localization::Missed;

LanguageSource Localization::ReadOwnTexts() {
    LanguageSource source;
    source.Name = "Texts";
    std::vector<std::string> paths;
    std::error_code error;
    for (const auto& file : std::filesystem::recursive_directory_iterator(Folder, error))
        if (file.path().extension() == ".csv") paths.push_back(file.path().string());
    if (paths.empty()) Log::Error("No texts in {}: labels show their terms", Folder);
    std::sort(paths.begin(), paths.end());
    for (const std::string& path : paths) source.Import(Files::Read(path).value_or(""));
    return source;
}

List<LanguageSource>& Localization::Sources() {
    static List<LanguageSource> sources{ReadOwnTexts()};
    return sources;
}

void Localization::Reset() {
    Sources() = {ReadOwnTexts()};
}

static std::string& CurrentLanguage() {
    static std::string language = "Korean";
    return language;
}

const std::string& Localization::Language() {
    return CurrentLanguage();
}

void Localization::SetLanguage(std::string_view language) {
    if (language == Language()) return;
    CurrentLanguage() = language;
    Changed.Fire();
}

const std::string* Localization::Find(std::string_view term) {
    for (const LanguageSource& source : Sources())
        if (const std::string* text = source.Find(Language(), term)) return text;
    return nullptr;
}

std::string Localization::Translate(std::string_view term) {
    const std::string* text = Find(term);
    if (!text) Missed.Fire(term);
    return text ? *text : std::string(term);
}
