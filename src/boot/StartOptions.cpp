#include "boot/StartOptions.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"

namespace {
const char* const Help = R"(client [options]

  --server HOST:PORT   game server to connect to
  --web ADDRESS        web service for the version check and sign-in
  --pages ADDRESS      one that is only asked for its pages, such as rankings
  --key A,B,C          the connection's first key, as that server has it
  --packs FOLDER       content packs from a folder instead of a download
  --make-packs FOLDER  writes the content packs there, for a web service, and ends
  --untranslated FILE  writes the texts that the second language lacks, and ends
  --content FOLDER     layouts, texts and tables of the client (content)
  --data FOLDER        where preferences are kept
  --tokens FILE        sign-in tokens of test accounts, one a line
  --script FILE        plays the client from a script; ends with 1 when it fails
  --language NAME      plays the script in another language, such as Japanese, and tells what is wrong with its texts
  --scene NAME         starts with another scene, such as Demo
  --headless           without a window
  --size WIDTHxHEIGHT  of the window (1280x720)
  --fullscreen
  --silent             without sound
  --fast               frames without waiting, for scripts; the server must begin at the same date
  --slow               with --fast: ten frames a second, as on a weak machine; long scripts cost a third less
  --unseen             a script's pictures aren't written, but for the last one when it fails; that takes half the time
  --date SECONDS       when that begins, counted from 1970
  --seed N             what a script leaves to chance goes another way
)";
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

std::optional<StartOptions::Refusal> StartOptions::Read(int count, char** arguments) {
    const std::map<std::string, std::pair<bool*, bool>> flags{
        {"--headless", {&Window, false}}, {"--fullscreen", {&FullScreen, true}},
        {"--silent", {&Sound, false}},    {"--fast", {&Fast, true}},
        {"--slow", {&Slow, true}},        {"--unseen", {&Unseen, true}}};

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
        {"--key", [this](const std::string& value) { return ReadKey(value); }},
        {"--size", [this](const std::string& value) { return ReadSize(value); }},
    };

    const auto fail = [](const std::string& why) { return Refusal{why, true}; };
    for (int i = 1; i < count; ++i) {
        const std::string name = arguments[i];
        if (name == "--help" || name == "-h") return Refusal{Help, false};
        if (const auto flag = flags.find(name); flag != flags.end()) {
            const auto& [field, value] = flag->second;
            *field = value;
            continue;
        }
        const auto take = values.find(name);
        if (take == values.end()) return fail("Unknown option " + name + "\n\n" + Help);
        ++i;
        if (i == count) return fail(name + " needs a value\n");
        if (!take->second(arguments[i])) return fail(fmt::format("{} can't be {}: see --help\n", name, arguments[i]));
    }
    return std::nullopt;
}
