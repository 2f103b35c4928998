// As much of HTTP as the web service needs.
#include "engine/TextTools.h"
#include "server/Connection.h"
#include "server/WebService.h"

#include <asio/read.hpp>
#include <asio/read_until.hpp>
#include <asio/steady_timer.hpp>
#include <asio/write.hpp>

namespace Server {

namespace {
// In bytes. The body leaves room for the largest picture that TakeMark accepts, with the rest of
// its form.
constexpr size_t LongestHead = 16'384, LongestBody = 4'000'000;

// "a%20b+c" becomes "a b c". A percent sign without two hex digits after it stays as it is, so
// "100%" survives.
std::string Unescape(std::string_view text) {
    std::string plain;
    for (size_t i = 0; i < text.size(); i++) {
        if (text[i] == '+')
            plain += ' ';
        else if (text[i] == '%' && i + 2 < text.size() && std::isxdigit(static_cast<unsigned char>(text[i + 1])) &&
                 std::isxdigit(static_cast<unsigned char>(text[i + 2]))) {
            // Can't throw, since both digits were checked above.
            plain += static_cast<char>(std::stoi(std::string(text.substr(i + 1, 2)), nullptr, 16));
            i += 2;
        } else
            plain += text[i];
    }
    return plain;
}

// Splits before it unescapes, so an escaped "&" or "=" stays within its value. Only the first "="
// divides: "token=ab==" gives "ab==". Fields without one are dropped, and of repeated fields the
// last wins.
void ReadForm(std::string_view body, std::map<std::string, std::string>& fields) {
    for (const std::string& field : Split(body, "&", EmptyParts::Drop)) {
        size_t equals = field.find('=');
        if (equals != std::string::npos)
            fields[Unescape(field.substr(0, equals))] = Unescape(std::string_view(field).substr(equals + 1));
    }
}

// Reads a form whose parts are separated by a boundary, as it is used to send files.
void ReadParts(std::string_view body, const std::string& boundary, std::map<std::string, std::string>& fields) {
    constexpr std::string_view EndOfHead = "\r\n\r\n", Name = "name=\"";
    const std::string divider = "--" + boundary;
    for (size_t at = body.find(divider); at != std::string_view::npos;) {
        // A part ends at the line break before the next divider. The last part therefore needs its
        // closing divider; after that one nothing more is found, and the loop ends.
        const size_t next = body.find("\r\n" + divider, at);
        if (next == std::string_view::npos) return;
        std::string_view part = body.substr(at, next - at);
        const size_t head = part.find(EndOfHead), name = part.find(Name);
        // The name has to stand in the head of the part. Without this check, the same letters
        // within a file's bytes could pass for it.
        if (head != std::string_view::npos && name < head) {
            const size_t from = name + Name.size();
            // Takes the first name=" in the head. That of filename=" would match as well, so the
            // field's name is expected in front of it. The content is kept byte for byte, without
            // unescaping.
            fields[std::string(part.substr(from, part.find('"', from) - from))] = part.substr(head + EndOfHead.size());
        }
        // Skips only the line break, so that the divider that closed this part also opens the
        // next.
        at = next + 2;
    }
}

// The name is given with its colon, and case doesn't matter. Gives empty text when there is no
// such header.
std::string HeaderOf(std::string_view head, std::string_view name) {
    for (const std::string& line : SplitLines(head))
        if (StartsWithIgnoreCase(line, name)) return Trim(std::string_view(line).substr(name.size()));
    return {};
}
} // namespace

// Nobody keeps a list of exchanges. Each pending operation holds a shared pointer in its handler,
// and when the last handler is done, the exchange goes and its socket closes. So it has to be made
// by make_shared, and Start called only afterwards.
class WebService::Exchange : public std::enable_shared_from_this<Exchange> {
public:
    // The parameter has been moved from by the time the timer is made, hence this->socket. It also
    // means that socket must stay declared before pause.
    Exchange(WebService& service, asio::ip::tcp::socket socket)
        : service(service), socket(std::move(socket)), pause(this->socket.get_executor()) {}

    void Start() {
        // May read past the blank line, so the start of the body can already be in the buffer. A
        // head over the limit is an error, and the connection closes without an answer.
        asio::async_read_until(socket, asio::dynamic_buffer(received, LongestHead), "\r\n\r\n",
                               [self = shared_from_this()](std::error_code error, size_t headSize) {
                                   if (!error) self->ReadBody(headSize);
                               });
    }

private:
    void ReadBody(size_t headSize) {
        const std::string head = received.substr(0, headSize);
        // A missing, unreadable or negative length counts as 0, which means no body.
        const size_t length = static_cast<size_t>(std::max(0L, std::atol(HeaderOf(head, "Content-Length:").c_str())));
        if (length > LongestBody) return Send({413, "text/plain", "Too much"});
        if (received.size() >= headSize + length) return Answer(head, received.substr(headSize, length));
        // A client that sends this header may hold back its body until it is told to go on. If
        // part of the body is here already, it isn't waiting.
        if (EqualsIgnoreCase(HeaderOf(head, "Expect:"), "100-continue") && received.size() == headSize)
            asio::write(socket, asio::buffer(std::string_view("HTTP/1.1 100 Continue\r\n\r\n")), ignored);
        // With a head of 200 bytes, a length of 1000 and 700 bytes received, 500 are still to
        // come.
        const size_t rest = headSize + length - received.size();
        asio::async_read(socket, asio::dynamic_buffer(received), asio::transfer_exactly(rest),
                         [self = shared_from_this(), head, headSize](std::error_code error, size_t) {
                             if (!error) self->Answer(head, self->received.substr(headSize));
                         });
    }

    void Answer(const std::string& head, const std::string& body) {
        WebRequest request;
        const List<std::string> words = Split(SplitLines(head).First(), " ");
        const std::string target = words.Count() > 1 ? words[1] : "/";
        const size_t query = target.find('?');
        // Cut at the question mark before unescaping, so an escaped one stays in the path. Fields
        // come from the body alone.
        request.Path = Unescape(target.substr(0, query));
        constexpr std::string_view Boundary = "boundary=";
        const std::string type = HeaderOf(head, "Content-Type:");
        if (const size_t at = type.find(Boundary); at != std::string::npos)
            ReadParts(body, Trim(ReplaceAll(type.substr(at + Boundary.size()), "\"", "")), request.Fields);
        else
            ReadForm(body, request.Fields);
        // An exception that left this handler would come out of the loop that runs the context;
        // here it costs only this one request.
        try {
            Send(service.Answer(request));
        } catch (const std::exception& error) {
            service.tell(fmt::format("{} can't be answered: {}", request.Path, error.what()));
            Send({500, "text/plain", "Failed"});
        }
    }

    void Send(const WebAnswer& answer) {
        // Kept in a member because async_write reads from it after this method has returned.
        sent = fmt::format("HTTP/1.1 {} {}\r\nContent-Type: {}\r\nContent-Length: {}\r\nConnection: close\r\n\r\n",
                           answer.Status, answer.Status == 200 ? "OK" : "No", answer.Type, answer.Body.size()) +
               answer.Body;
        pause.expires_after(std::chrono::milliseconds(service.faults.DelayMs));
        pause.async_wait([self = shared_from_this()](std::error_code) {
            asio::async_write(self->socket, asio::buffer(self->sent), [self](std::error_code, size_t) {
                self->socket.shutdown(asio::ip::tcp::socket::shutdown_both, self->ignored);
            });
        });
    }

    // Not owned: the service has to outlive its exchanges.
    WebService& service;
    asio::ip::tcp::socket socket;
    asio::steady_timer pause;
    std::string received, sent;
    std::error_code ignored;
};

WebService::WebService(const Host& host, Accounts& accounts, const GameServer& game)
    : accounts(accounts), game(game), faults(host.Wrong), key(host.Key), acceptor(host.Context),
      packs(host.Given.Packs), tell(host.Tell) {
    Listen(acceptor, host.Given.WebPort);
    Accept();
}

WebService::~WebService() = default;

void WebService::Accept() {
    acceptor.async_accept([this](std::error_code error, asio::ip::tcp::socket socket) {
        // The acceptor was closed, as happens when the service is destroyed, so nothing of this
        // object may be touched any more. After other errors the service goes on accepting.
        if (error == asio::error::operation_aborted) return;
        if (!error) std::make_shared<Exchange>(*this, std::move(socket))->Start();
        Accept();
    });
}

} // namespace Server
