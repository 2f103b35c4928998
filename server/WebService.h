// The web service beside the game server: version check, content packs, sign-in, phone verification, rankings and the
// pictures of clans. Each connection carries one request.
#pragma once

#include "server/Accounts.h"
#include "server/Options.h"

#include <asio/ip/tcp.hpp>

namespace Server {

class GameServer;

struct WebRequest {
    std::string Path; // without a question mark and what follows it
    std::map<std::string, std::string> Fields;
};

struct WebAnswer {
    int Status = 200;
    std::string Type = "application/json", Body;
};

class WebService {
public:
    // The folder of packs may have a file version.json. All that it says is added to the answer of the version check;
    // usually that is "bundleVer", "gainedKey" and "gainedIv".
    WebService(const Host& host, Accounts& accounts, const GameServer& game);
    ~WebService();

    int Port() const { return acceptor.local_endpoint().port(); }
    std::string Address() const { return fmt::format("http://127.0.0.1:{}", Port()); }

    WebAnswer Answer(const WebRequest& request);

private:
    class Exchange; // one request with its answer
    void Accept();
    WebAnswer Version(const WebRequest&) const;
    WebAnswer SignIn(const WebRequest& request);
    WebAnswer VerifyToken(const WebRequest& request);
    WebAnswer RequestSms(const WebRequest& request);
    WebAnswer Certify(const WebRequest& request);
    WebAnswer Ranking(const WebRequest& request) const;
    WebAnswer TakeMark(const WebRequest& request);
    WebAnswer TakeInquiry(const WebRequest& request) const;
    WebAnswer Mark(const std::string& name) const; // the picture of a clan
    WebAnswer Pack(std::string_view path) const;
    std::optional<std::string> AccountOf(const WebRequest& request, const std::string& field) const;

    Accounts& accounts;
    const GameServer& game; // where the version check sends clients; its time is that of the web service, too
    const Faults& faults;
    const List<int> key;
    asio::ip::tcp::acceptor acceptor;
    const std::string packs;
    const std::function<void(const std::string&)> tell;
    std::map<std::string, std::string> codes; // the code sent to each phone number
};

} // namespace Server
