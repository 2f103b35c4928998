// Web requests. They run in the background; a routine waits for one and reads its answer on the main thread:
//
//     auto request = Http::Post(address, {{"id", id}, {"token", token}});
//     co_await Done(request);
//     if (request->HasFailed()) Log::Error(request->Error());
//     else Read(Json::Parse(request->Body()));
//
// A request is given up when nobody holds it any more. Only http and https addresses work, also after redirections.
#pragma once

#include "engine/Standard.h"

struct HttpTransfer;

// A field of a form. Fields are sent in the given order. A field with a file name is sent as a file.
struct HttpField {
    std::string Name, Value;
    std::string FileName, ContentType;
};

// What a request asks for.
struct HttpCall {
    std::string Address;
    bool IsPost = false;
    std::vector<HttpField> Fields;
    float TimeLimit = 30;          // seconds for the whole request; 0: no limit as long as data keeps coming
    size_t MostBytes = 64'000'000; // bytes; the request fails if the answer is longer
    std::string_view Field(std::string_view name) const; // empty when missing
};

struct HttpAnswer {
    int Status = 200; // 0 when no answer came
    std::string Body;
    std::string Error;
};

class HttpRequest {
public:
    explicit HttpRequest(std::shared_ptr<HttpTransfer> transfer) : transfer(std::move(transfer)) {}
    HttpRequest(const HttpRequest&) = delete;
    ~HttpRequest();

    bool IsDone() const;
    float Progress() const; // 0 to 1; 0 while the length is unknown
    // --- Once it is done
    bool HasFailed() const { return !Error().empty(); }
    const std::string& Error() const; // why it failed: no connection, or a status of 400 or more; else empty
    const std::string& Body() const;

private:
    const HttpAnswer& Answer() const; // empty until the request is done
    std::shared_ptr<HttpTransfer> transfer;
};

class Http {
public:
    // Sends a form as encoded text, or in several parts if one of its fields is a file.
    static std::shared_ptr<HttpRequest> Post(std::string address, std::vector<HttpField> fields);
    static std::shared_ptr<HttpRequest> Send(HttpCall call);

    // Encodes a text for use in an address: "a b" becomes "a%20b".
    static std::string Escape(std::string_view text);
    static bool IsWebAddress(std::string_view address); // begins with http:// or https://

    // Waits until all requests have their answers. Scripts that run faster than real time call it in each frame, so
    // that requests take no time in them.
    static void AwaitAnswers();

    // Tests set it to answer requests themselves. If it returns nothing, the request is really sent.
    static std::function<std::optional<HttpAnswer>(const HttpCall&)> StandIn;
};
