/*
 * Turns sheets into maps from term to text, one for each language, and looks texts up in them.
 * Import has SheetReader cut a sheet into fields, takes the languages from the first line and
 * files the fields of the later lines under them by position. ReadOwnTexts sends the client's own
 * sheets through the same import, but lets texts that are already there stand.
 */
#include "game/LanguageSource.h"

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "game/texts/NamedNumbers.h"

#include <filesystem>

namespace {
// Reads a sheet field by field.
class SheetReader {
public:
    SheetReader(std::string_view sheet, char separator) : rest(WithoutByteOrderMark(sheet)), separator(separator) {}

    // Takes the field together with what ends it, so the next call starts at the next field. In
    // `"a,b",c` the quotes give `a,b`, nothing is left to add before the next comma, and that
    // comma is dropped. At the end of the sheet the field is empty and the line counts as over, so
    // a loop over a line ends there too.
    std::string Next() {
        std::string field = TakeQuoted();
        const char ends[] = {separator, '\n', '\r'};
        field += Take(rest.find_first_of({ends, std::size(ends)}));
        // Has to be set before the separator is taken: afterwards nothing shows what ended the
        // field.
        isLineOver = rest.empty() || rest[0] != separator;
        if (rest.starts_with("\r\n")) Take(1);
        Take(1);
        return field;
    }
    bool IsLineOver() const { return isLineOver; } // the last field was the last of its line
    bool IsOver() const { return rest.empty(); }

private:
    std::string_view Take(size_t count) {
        const std::string_view taken = rest.substr(0, count);
        rest.remove_prefix(taken.size());
        return taken;
    }
    // The text of a field in quotes, where two quotes stand for one. Empty if the field has no quotes.
    std::string TakeQuoted() {
        std::string text;
        if (!rest.starts_with('"')) return text;
        Take(1);
        while (!rest.empty()) {
            text += Take(rest.find('"'));
            Take(1);
            if (!rest.starts_with('"')) break;
            text += Take(1);
        }
        return text;
    }

    std::string_view rest;
    const char separator;
    bool isLineOver = false;
};
} // namespace

std::string LanguageSource::Import(std::string_view sheet, char separator) {
    return Import(sheet, separator, true);
}
std::string LanguageSource::Import(std::string_view sheet, char separator, bool replaces) {
    SheetReader fields(sheet, separator);
    std::vector<Texts*> columns;
    // The pointers collected below stay valid, since a std::map doesn't move its values when
    // further languages are added.
    fields.Next(); // skips the heading of the column with the terms
    while (!fields.IsLineOver()) columns.push_back(&languages[fields.Next()]);
    int count = 0;
    while (!fields.IsOver()) {
        const std::string term = NamedNumbers::Fill(fields.Next()); // a translated text is its own term
        count += !term.empty();
        for (size_t column = 0; !fields.IsLineOver(); column++) {
            std::string text = NamedNumbers::Fill(fields.Next());
            // A field that isn't kept has to be read all the same, or the reader wouldn't reach
            // the end of the line.
            if (column >= columns.size() || term.empty()) continue;
            if (replaces)
                columns[column]->insert_or_assign(term, std::move(text));
            else
                columns[column]->try_emplace(term, std::move(text));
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

std::vector<std::string> LanguageSource::Terms(std::string_view language) const {
    std::vector<std::string> terms;
    if (const auto texts = languages.find(language); texts != languages.end())
        for (const auto& [term, text] : texts->second) terms.push_back(term);
    std::sort(terms.begin(), terms.end());
    return terms;
}

// The client's own texts don't replace texts of sheets that were imported before: those are newer.
void LanguageSource::ReadOwnTexts() {
    // Emptying `unread` first makes each later call return at once.
    const std::string folder = std::exchange(unread, "");
    if (folder.empty()) return;
    std::vector<std::string> paths;
    std::error_code error;
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder, error))
        if (file.path().extension() == ".csv") paths.push_back(file.path().string());
    if (paths.empty()) Log::Error("No texts in {}: labels show their terms", folder);
    // The first text of a term stays, so the order of the files decides between duplicates, and a
    // directory lists them in no fixed order.
    std::sort(paths.begin(), paths.end());
    for (const std::string& path : paths) Import(Files::Read(path).value_or(""), ',', false);
}
