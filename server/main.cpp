// Starts the stand-in server; `standin_server --help` tells what it can.
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "net/ServerAddress.h"
#include "server/ForTrying.h"
#include "server/StandIn.h"

#include <asio/posix/stream_descriptor.hpp>
#include <asio/read_until.hpp>
#include <asio/signal_set.hpp>
#include <asio/steady_timer.hpp>

#include <csignal>

#include <unistd.h>

using Server::Faults;
using Server::ForTrying;

// Turns the command line into the options of a server, builds the server from them, and then obeys
// orders from the standard input until the end is asked for. The options must be complete first,
// since the server is built from them, and sign-in tokens can be written only after that, as the
// server makes them. Orders and signals share one event loop, so their handlers run one at a time
// and need no locks among themselves. The program returns 0 after a normal end, 1 after an
// exception and 2 for an option it doesn't understand.
constexpr int UsualWebPort = 7777;

static void Help() {
    std::string names;
    for (const std::string& name : Faults::Names()) names += fmt::format(" {}", name);
    fmt::print(
        "standin_server [option value]...\n"
        "  --game-port N    port of the game server ({})\n"
        "  --web-port N     port of the web service ({})\n"
        "  --content DIR    the client's content (content)\n"
        "  --world DIR      the server's own tables (server/world)\n"
        "  --packs DIR      content packs to serve; none without\n"
        "  --accounts FILE  keeps accounts and characters there; in memory without\n"
        "  --tokens FILE    writes sign-in tokens of test1 to test108 there, one a line\n"
        "  --date SECONDS   begins at that date, counted from 1970; the time then passes with the pings of a client "
        "that\n"
        "                   began at the same date, so that both go on together\n"
        "  --operators A,B  accounts that may give orders in the chat; none without\n"
        "  --trying         for trying things: new characters have something of everything, new clans are grown and "
        "rich,\n"
        "                   castles and stations have brought plenty, and a siege begins seconds after its "
        "declaration\n"
        "  --fault NAME=N   goes wrong from the start; may be repeated\n"
        "\n"
        "While it runs, each line it reads is an order: \"NAME N\" sets a fault, \"cut\" closes all connections,\n"
        "\"quit\" ends the server, and whoever plays is told before. Faults:{}\n",
        ServerAddress::UsualPort, UsualWebPort, names);
}

// Serves both the option, with "=", and the typed order, with a space. "NAME=3" gives the parts
// NAME and 3; a missing number or an unknown name returns false and changes nothing.
static bool SetFault(Faults& faults, const std::string& text, const char* separator) {
    const List<std::string> parts = Split(text, separator, EmptyParts::Drop);
    const std::optional<int> number = parts.Count() == 2 ? ParseNumber<int>(parts[1]) : std::nullopt;
    int* value = number ? faults.Find(parts[0]) : nullptr;
    if (value) *value = *number;
    return value != nullptr;
}

static void WriteTokens(Server::StandIn& server, const std::string& path) {
    constexpr int TestAccounts = 108;
    std::string tokens;
    for (int i = 1; i <= TestAccounts; i++) tokens += server.TokenFor(fmt::format("test{}", i)) + "\n";
    if (!Files::Write(path, tokens)) throw std::runtime_error(path + " can't be written");
}

namespace {
// Reads orders line by line, until one of them or a signal of the system ends the server.
class Orders {
public:
    // The descriptor object closes what it holds when it is destroyed, so it gets a duplicate and
    // the standard input itself stays open.
    Orders(Server::StandIn& server, std::function<void(const std::string&)> tell)
        : server(server), tell(std::move(tell)), ends(context, SIGINT, SIGTERM), input(context, dup(STDIN_FILENO)) {}

    // Both waits must be queued before the loop runs, since a loop without work returns at once.
    void Run() {
        WaitForSignal();
        Read();
        context.run();
    }

private:
    void WaitForSignal() {
        // One wait reports one signal. Waiting again lets a second signal reach End during the
        // countdown.
        ends.async_wait([this](std::error_code, int) {
            End();
            WaitForSignal();
        });
    }
    // Tells players that the server ends and gives them some seconds. Whoever asks a second time ends it at once.
    void End() {
        constexpr int Notice = 5;
        const bool isSecondTime = left != 0;
        if (isSecondTime) return context.stop();
        left = Notice;
        // The countdown is already marked as begun here. With nobody to tell, the server ends
        // without the delay.
        const bool isAnybodyThere = server.SayGoodbye(Notice);
        if (!isAnybodyThere) return context.stop();
        CountDown();
    }
    void CountDown() {
        second.expires_after(std::chrono::seconds(1));
        // Each tick sets the timer again: 5 becomes 4, and at 0 the loop stops, after about five
        // seconds. It stops sooner if a tick finds that all clients have gone.
        second.async_wait([this](std::error_code) {
            --left;
            if (left == 0 || !server.HasClients()) return context.stop();
            CountDown();
        });
    }
    void Read() {
        asio::async_read_until(input, asio::dynamic_buffer(read), '\n', [this](std::error_code error, size_t length) {
            // The wait for signals is still queued, so the loop and the server go on without
            // input.
            if (error) return; // the input has ended, so no orders come any more
            Obey(Trim(read.substr(0, length)));
            // A read may bring more than one line. If "cut" and "quit" arrive together, the length
            // is 4 with the line break, and "quit" stays in the buffer for the next read.
            read.erase(0, length);
            Read();
        });
    }
    void Obey(const std::string& order) {
        // Counts like a signal, so "quit" typed twice, or followed by a signal, ends the server at
        // once.
        if (order == "quit") return End();
        if (order == "cut") return server.CloseConnections();
        bool isKnown = false;
        // The result is read right after this call, so Set must have run the function before it
        // returns.
        server.Set([&](Faults& faults) { isKnown = SetFault(faults, order, " "); });
        if (!isKnown) tell("Not understood: " + order);
    }

    Server::StandIn& server;
    const std::function<void(const std::string&)> tell;
    // Must stay declared before the signals, the timer and the input, which are built on it and
    // must be destroyed before it.
    asio::io_context context;
    asio::signal_set ends;
    asio::steady_timer second{context};
    int left = 0; // seconds; 0 while nobody has asked for the end
    asio::posix::stream_descriptor input;
    std::string read;
};
} // namespace

// Takes an option with its value. False when there is no such option, or it can't have that value.
static bool Take(std::string_view name, const char* value, Server::Options& options, std::string& tokens) {
    const std::map<std::string_view, std::string*> texts{{"--content", &options.Content},
                                                         {"--world", &options.World},
                                                         {"--packs", &options.Packs},
                                                         {"--accounts", &options.Accounts},
                                                         {"--tokens", &tokens}};
    const std::map<std::string_view, int*> numbers{
        {"--game-port", &options.GamePort}, {"--web-port", &options.WebPort}, {"--date", &options.Date}};
    if (name == "--fault") return SetFault(options.Wrong, value, "=");
    if (texts.contains(name))
        *texts.at(name) = value;
    else if (numbers.contains(name)) {
        const std::optional<int> number = ParseNumber<int>(value);
        if (!number) return false;
        *numbers.at(name) = *number;
    } else if (name == "--operators")
        for (const std::string& account : Split(value, ",", EmptyParts::Drop)) options.Operators.insert(account);
    else
        return false;
    // Given twice, a text or number keeps its last value, while operators and faults add up.
    return true;
}

static int Run(int count, char** arguments) {
    Server::Options options;
    options.GamePort = ServerAddress::UsualPort;
    options.WebPort = UsualWebPort;
    ForTrying::IsGiven = false; // unless --trying is among the options
    options.Tell = [](const std::string& line) {
        fmt::print("{}\n", line);
        // Output to a pipe or file is buffered in blocks, so without this a reader would see the
        // lines late.
        std::fflush(stdout);
    };
    std::string tokens; // the file for sign-in tokens
    for (int i = 1; i < count; ++i) {
        const std::string_view name = arguments[i];
        if (name == "--help") {
            Help();
            return 0;
        }
        if (name == "--trying") {
            ForTrying::IsGiven = ForTrying::IsWorldReady = true;
            continue;
        }
        // The last argument has no value after it, so Take isn't called and the option is reported
        // as not understood.
        const bool hasValue = i + 1 < count;
        const bool isKnown = hasValue && Take(name, arguments[i + 1], options, tokens);
        if (!isKnown) {
            fmt::print(stderr, "{}: not understood; see --help\n", name);
            return 2;
        }
        ++i; // skips the value
    }

    Server::StandIn server(options);
    if (!tokens.empty()) WriteTokens(server, tokens);
    // Asks the server for its port and address instead of repeating the options.
    options.Tell(fmt::format("Game server on 127.0.0.1:{}, web service on {}", server.GamePort(), server.WebAddress()));
    Orders(server, options.Tell).Run();
    return 0;
}

int main(int count, char** arguments) {
    try {
        // Exceptions from handlers also pass through the event loop to here.
        return Run(count, arguments);
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\n", error.what());
        return 1;
    }
}
