#include "boot/StartOptions.h"

#include "engine/Files.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"

// The names of all options. Only docs/run.txt explains them, so that no second text has to follow it.
static std::string HelpFor(const auto& flags, const auto& values) {
    std::string help = "client [options], which ./run --help explains:\n\n";
    for (const auto& [name, field] : flags) help += "  " + name + "\n";
    for (const auto& [name, take] : values) help += "  " + name + " VALUE\n";
    return help;
}

StartOptions& StartOptions::Current() {
    static StartOptions options;
    return options;
}

bool StartOptions::ReadKey(const std::string& value) {
    Key.Clear();
    for (const std::string& part : Split(value, ",")) {
        const std::optional<int> number = ParseNumber<int>(part);
        if (!number) return false;
        Key.Add(*number);
    }
    return Key.Count() == 3;
}

bool StartOptions::ReadSize(const std::string& value) {
    HasSize = true;
    return std::sscanf(value.c_str(), "%dx%d", &Width, &Height) == 2 && Width >= 320 && Height >= 180 &&
           Width <= 7680 && Height <= 4320;
}

std::string StartOptions::DataFolder() const {
    return Data.empty() ? Files::DataFolder() : Data;
}

std::optional<StartOptions::Refusal> StartOptions::Read(int count, char** arguments) {
    const std::map<std::string, std::pair<bool*, bool>> flags{
        {"--headless", {&Window, false}},    {"--fullscreen", {&FullScreen, true}},
        {"--silent", {&Sound, false}},       {"--fast", {&Fast, true}},
        {"--slow", {&Slow, true}},           {"--unseen", {&WritesPictures, false}},
        {"--resources", {&Resources, true}}, {"--twice", {&Twice, true}}};

    // The options with a value. Each function stores the value, or returns false when the value makes no sense.
    using Take = std::function<bool(const std::string& value)>;
    const auto text = [](std::string& field) -> Take {
        return [&field](const std::string& value) {
            field = value;
            return true;
        };
    };
    const auto number = [](int& field) -> Take {
        return [&field](const std::string& value) {
            const std::optional<int> read = ParseNumber<int>(value);
            if (read) field = *read;
            return read.has_value();
        };
    };
    const std::map<std::string, Take> values{
        {"--server", text(Server)},
        {"--web", text(Web)},
        {"--pages", text(Pages)},
        {"--packs", text(Packs)},
        {"--content", text(Content)},
        {"--data", text(Data)},
        {"--tokens", text(Tokens)},
        {"--script", text(Script)},
        {"--language", text(Language)},
        {"--scene", text(Scene)},
        {"--make-packs", text(MakePacks)},
        {"--untranslated", text(Untranslated)},
        {"--date", number(Date)},
        {"--seed", number(Seed)},
        {"--test-account", [&](const std::string& value) { return number(TestAccount)(value) && TestAccount > 0; }},
        {"--test-servers",
         [this](const std::string& value) {
             TestServers = Split(value, ",");
             return true;
         }},
        {"--key", [this](const std::string& value) { return ReadKey(value); }},
        {"--size", [this](const std::string& value) { return ReadSize(value); }},
    };

    const auto fail = [](const std::string& why) { return Refusal{why, true}; };
    for (int i = 1; i < count; ++i) {
        const std::string name = arguments[i];
        if (name == "--help" || name == "-h") return Refusal{HelpFor(flags, values), false};
        if (const auto flag = flags.find(name); flag != flags.end()) {
            const auto& [field, value] = flag->second;
            *field = value;
            continue;
        }
        const auto take = values.find(name);
        if (take == values.end()) return fail("Unknown option " + name + "\n\n" + HelpFor(flags, values));
        ++i;
        if (i == count) return fail(name + " needs a value\n");
        if (!take->second(arguments[i]))
            return fail(fmt::format("{} can't be {}: see ./run --help\n", name, arguments[i]));
    }
    return std::nullopt;
}
