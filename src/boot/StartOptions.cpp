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
    for (const std::string& part : Split(value, ","))
        if (const std::optional<int> number = ParseNumber<int>(part)) Key.Add(*number);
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
    const std::map<std::string, std::string*> texts{{"--server", &Server},        {"--web", &Web},
                                                    {"--pages", &Pages},          {"--packs", &Packs},
                                                    {"--content", &Content},      {"--data", &Data},
                                                    {"--tokens", &Tokens},        {"--script", &Script},
                                                    {"--language", &Language},    {"--scene", &Scene},
                                                    {"--make-packs", &MakePacks}, {"--untranslated", &Untranslated}};
    const std::map<std::string, int*> numbers{{"--date", &Date}, {"--seed", &Seed}};
    const auto fail = [](const std::string& why) { return Refusal{why, true}; };
    for (int i = 1; i < count; ++i) {
        const std::string name = arguments[i];
        if (name == "--help" || name == "-h") return Refusal{Help, false};
        if (const auto flag = flags.find(name); flag != flags.end()) {
            *flag->second.first = flag->second.second;
            continue;
        }
        const auto text = texts.find(name);
        const auto number = numbers.find(name);
        if (text == texts.end() && number == numbers.end() && name != "--key" && name != "--size")
            return fail("Unknown option " + name + "\n\n" + Help);
        if (i + 1 == count) return fail(name + " needs a value\n");
        const std::string value = arguments[++i];
        if (text != texts.end())
            *text->second = value;
        else if (number != numbers.end())
            *number->second = ParseNumberOr(value, *number->second);
        else if (name == "--key" && !ReadKey(value))
            return fail("--key is A,B,C: three integers\n");
        else if (name == "--size" && !ReadSize(value))
            return fail("--size is WIDTHxHEIGHT, such as 1280x720\n");
    }
    return std::nullopt;
}
