/*
 * Runs web requests on one background thread, so that callers don't block on the network. Send
 * puts an HttpTransfer in the Courier's queue; the thread sets it up in Begin, drives it with
 * curl's multi interface and closes it in End. The HttpRequest in the caller's hands shares the
 * same HttpTransfer. It reads the answer once Done is set, and asks the thread to stop by setting
 * Dropped. The lock guards the queue and the stop flag, while the map of running transfers belongs
 * to the thread alone.
 */
#include "engine/Http.h"

#include "engine/TextTools.h"
#include "engine/ui/DoublePress.h"

#include <atomic>
#include <condition_variable>
#include <mutex>
#include <thread>

#include <curl/curl.h>

std::function<std::optional<HttpAnswer>(const HttpCall&)> Http::StandIn;

// Shared by the request and the background thread. Until Done is set, only the thread uses the answer.
struct HttpTransfer {
    HttpCall Call;
    HttpAnswer Answer;
    std::atomic<bool> Done = false, Dropped = false;
    std::atomic<float> Progress = 0;
    char Problem[CURL_ERROR_SIZE] = "";

    // Fills in an error if none is known yet, so an earlier and more exact one stays. A status of
    // 404 counts as a failure, although curl itself reports success for it.
    void Finish() {
        if (Answer.Error.empty() && Answer.Status >= 400)
            Answer.Error = "The server answered with status " + std::to_string(Answer.Status);
        if (Answer.Error.empty() && Answer.Status == 0) Answer.Error = "No answer came";
        Progress = 1;
        // Must stay last: once it is set, other threads read the answer without a lock.
        Done = true;
    }
};

namespace {
// Counts the requests from Take until End, including those still in the queue. AwaitAnswers sleeps
// on it.
std::atomic<int> unanswered = 0;

size_t TakeData(char* data, size_t size, size_t count, void* user) {
    auto& transfer = *static_cast<HttpTransfer*>(user);
    // An answer of exactly MostBytes still passes. Checking before the append keeps the body from
    // ever growing beyond the limit.
    if (transfer.Answer.Body.size() + size * count > transfer.Call.MostBytes) {
        transfer.Answer.Error = "The answer is too long";
        // Taking fewer bytes than were offered makes curl abort the transfer. End then keeps the
        // error set here instead of curl's own.
        return 0;
    }
    transfer.Answer.Body.append(data, size * count);
    return size * count;
}
int TakeProgress(void* user, curl_off_t total, curl_off_t now, curl_off_t, curl_off_t) {
    auto& transfer = *static_cast<HttpTransfer*>(user);
    // The total is 0 until the server has told the length, and dividing by it would give no usable
    // number.
    if (total > 0) transfer.Progress = static_cast<float>(now) / static_cast<float>(total);
    // Anything but 0 makes curl abort the transfer.
    return transfer.Dropped;
}

// One thread runs all transfers.
class Courier {
public:
    static Courier& Get() {
        static Courier courier;
        return courier;
    }
    void Take(std::shared_ptr<HttpTransfer> transfer) {
        // Counted before the thread can see the transfer, so that End never lowers the count
        // first.
        ++unanswered;
        std::lock_guard guard(lock);
        waiting.push_back(std::move(transfer));
        awake.notify_one();
        // The thread sleeps in one of two places: on the condition variable when nothing runs, or
        // in curl_multi_poll when something does. Both are woken, since the caller doesn't know
        // which it is.
        curl_multi_wakeup(multi);
    }

private:
    struct Running {
        std::shared_ptr<HttpTransfer> Transfer;
        curl_mime* Parts = nullptr;
    };

    Courier() {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        multi = curl_multi_init();
        // Comes last, as Run uses the multi handle at once.
        thread = std::thread([this] { Run(); });
    }
    ~Courier() {
        {
            std::lock_guard guard(lock);
            stopping = true;
            awake.notify_one();
            curl_multi_wakeup(multi);
        }
        thread.join();
        curl_multi_cleanup(multi);
    }

    void Run() {
        std::vector<std::shared_ptr<HttpTransfer>> begun;
        while (true) {
            {
                std::unique_lock guard(lock);
                // Sleeps only while there is nothing to do at all. With transfers running it
                // passes straight through, and curl_multi_poll below sets the pace.
                awake.wait(guard, [this] { return stopping || !waiting.empty() || !running.empty(); });
                if (stopping) break;
                begun.swap(waiting);
            }
            // This takes long, so the lock is free for whoever adds requests.
            for (auto& transfer : begun) Begin(std::move(transfer));
            begun.clear();
            int active = 0;
            curl_multi_perform(multi, &active);
            int left = 0;
            while (CURLMsg* message = curl_multi_info_read(multi, &left))
                if (message->msg == CURLMSG_DONE) End(message->easy_handle, message->data.result);
            // Ends the dropped requests. This can't wait for a callback, as there is none while a server is silent.
            std::vector<CURL*> dropped;
            // The handles are collected first because End erases from the map, which would break
            // this loop.
            for (const auto& [handle, entry] : running)
                if (entry.Transfer->Dropped) dropped.push_back(handle);
            for (CURL* handle : dropped) End(handle, CURLE_ABORTED_BY_CALLBACK);
            // Returns early when there is data or a wakeup. Dropping a request wakes nobody, so
            // the 100 milliseconds bound how long the loop sleeps before it looks at Dropped
            // again.
            if (!running.empty()) curl_multi_poll(multi, nullptr, 0, 100, nullptr);
        }
        while (!running.empty()) End(running.begin()->first, CURLE_ABORTED_BY_CALLBACK);
    }

    void Begin(std::shared_ptr<HttpTransfer> transfer) {
        CURL* handle = curl_easy_init();
        Running entry{transfer};
        const HttpCall& call = transfer->Call;
        curl_easy_setopt(handle, CURLOPT_URL, call.Address.c_str());
        curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
        curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 5L);
        curl_easy_setopt(handle, CURLOPT_ACCEPT_ENCODING, "");
        // Keeps curl from using signals for its timeouts, which doesn't go well with several
        // threads.
        curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
        curl_easy_setopt(handle, CURLOPT_CONNECTTIMEOUT, 15L);
        // The default of 30 seconds becomes 30000; 0 switches this limit off. The low speed limit
        // below then still ends a transfer that gets less than one byte a second for 30 seconds.
        curl_easy_setopt(handle, CURLOPT_TIMEOUT_MS, static_cast<long>(call.TimeLimit * 1000));
        curl_easy_setopt(handle, CURLOPT_LOW_SPEED_LIMIT, 1L);
        curl_easy_setopt(handle, CURLOPT_LOW_SPEED_TIME, 30L);
        curl_easy_setopt(handle, CURLOPT_ERRORBUFFER, transfer->Problem);
        curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, TakeData);
        // curl keeps bare pointers to the transfer, here and for the progress and the error text.
        // The entry in the map keeps it alive until End has cleaned up the handle.
        curl_easy_setopt(handle, CURLOPT_WRITEDATA, transfer.get());
        curl_easy_setopt(handle, CURLOPT_NOPROGRESS, 0L);
        curl_easy_setopt(handle, CURLOPT_XFERINFOFUNCTION, TakeProgress);
        curl_easy_setopt(handle, CURLOPT_XFERINFODATA, transfer.get());
        if (call.IsPost) SetForm(handle, entry);
        running.emplace(handle, std::move(entry));
        curl_multi_add_handle(multi, handle);
    }

    static void SetForm(CURL* handle, Running& entry) {
        const std::vector<HttpField>& fields = entry.Transfer->Call.Fields;
        bool hasFile = std::any_of(fields.begin(), fields.end(), [](const auto& f) { return !f.FileName.empty(); });
        if (!hasFile) {
            std::string form;
            for (const HttpField& field : fields)
                form += (form.empty() ? "" : "&") + Http::Escape(field.Name) + "=" + Http::Escape(field.Value);
            // The size has to be set before the next option, which copies that many bytes. The
            // copy is needed because the text is gone when this method returns.
            curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE, static_cast<long>(form.size()));
            curl_easy_setopt(handle, CURLOPT_COPYPOSTFIELDS, form.c_str());
            return;
        }
        entry.Parts = curl_mime_init(handle);
        for (const HttpField& field : fields) {
            curl_mimepart* part = curl_mime_addpart(entry.Parts);
            curl_mime_name(part, field.Name.c_str());
            // Given with its length, so a file's content may contain zero bytes.
            curl_mime_data(part, field.Value.data(), field.Value.size());
            if (!field.FileName.empty()) curl_mime_filename(part, field.FileName.c_str());
            if (!field.ContentType.empty()) curl_mime_type(part, field.ContentType.c_str());
        }
        curl_easy_setopt(handle, CURLOPT_MIMEPOST, entry.Parts);
    }

    // Closes a transfer, whether it succeeded, failed or was dropped. Runs only on the background
    // thread, and the handle must still be in the map.
    void End(CURL* handle, CURLcode result) {
        auto found = running.find(handle);
        HttpTransfer& transfer = *found->second.Transfer;
        HttpAnswer& answer = transfer.Answer;
        long status = 0;
        curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
        answer.Status = static_cast<int>(status);
        if (result != CURLE_OK && answer.Error.empty())
            answer.Error = transfer.Problem[0] ? transfer.Problem : curl_easy_strerror(result);
        curl_multi_remove_handle(multi, handle);
        curl_easy_cleanup(handle);
        // The parts must outlive the handle that sends them. For requests without parts this is
        // null, which curl accepts.
        curl_mime_free(found->second.Parts);
        transfer.Finish();
        // Lowered after Finish, so whoever wakes in AwaitAnswers finds the answer ready.
        --unanswered;
        unanswered.notify_all();
        // Comes last, since the references above point into this entry, which may be the last
        // holder of the transfer.
        running.erase(found);
    }

    CURLM* multi;
    std::mutex lock;
    std::condition_variable awake;
    std::vector<std::shared_ptr<HttpTransfer>> waiting;
    bool stopping = false;
    std::map<CURL*, Running> running; // only used by the thread
    std::thread thread;
};
} // namespace

std::string_view HttpCall::Field(std::string_view name) const {
    for (const HttpField& field : Fields)
        if (field.Name == name) return field.Value;
    return {};
}

HttpRequest::~HttpRequest() {
    // Only leaves a mark. The thread holds the transfer too and closes it in its own time; if it
    // is done already, the mark changes nothing.
    transfer->Dropped = true;
}
bool HttpRequest::IsDone() const {
    return transfer->Done;
}
float HttpRequest::Progress() const {
    return transfer->Progress;
}
const HttpAnswer& HttpRequest::Answer() const {
    // Stands in until the request is done, so HasFailed is false for one that is still running.
    static const HttpAnswer none{0, {}, {}};
    return IsDone() ? transfer->Answer : none;
}
const std::string& HttpRequest::Error() const {
    return Answer().Error;
}
const std::string& HttpRequest::Body() const {
    return Answer().Body;
}

std::shared_ptr<HttpRequest> Http::Post(std::string address, std::vector<HttpField> fields) {
    HttpCall call;
    call.Address = std::move(address);
    call.IsPost = true;
    call.Fields = std::move(fields);
    return Send(std::move(call));
}
std::shared_ptr<HttpRequest> Http::Send(HttpCall call) {
    DoublePress::HappensOnce();
    auto transfer = std::make_shared<HttpTransfer>();
    transfer->Call = std::move(call);
    auto request = std::make_shared<HttpRequest>(transfer);
    std::optional<HttpAnswer> answer;
    if (!IsWebAddress(transfer->Call.Address))
        answer = HttpAnswer{0, {}, "This is no web address"};
    else if (StandIn)
        answer = StandIn(transfer->Call);
    if (!answer) {
        Courier::Get().Take(std::move(transfer));
        return request;
    }
    // An answer known at once never reaches the Courier. The request is done before the caller
    // gets it, and it isn't counted in unanswered.
    transfer->Answer = std::move(*answer);
    transfer->Finish();
    return request;
}

void Http::AwaitAnswers() {
    // Each wait ends when the count differs from the one last read, say 1 after 2, so the loop
    // reads it again until it is 0.
    for (int left = unanswered; left > 0; left = unanswered) unanswered.wait(left);
}

std::string Http::Escape(std::string_view text) {
    constexpr char digits[] = "0123456789ABCDEF";
    std::string escaped;
    for (unsigned char c : text) {
        // The first test leaves bytes of longer UTF-8 characters to be encoded whatever the locale
        // says about them: "é" is C3 A9 and becomes "%C3%A9".
        if (c < 0x80 && (std::isalnum(c) || std::string_view("-._~").find(c) != std::string_view::npos))
            escaped += static_cast<char>(c);
        else
            escaped.append({'%', digits[c >> 4], digits[c & 15]});
    }
    return escaped;
}
bool Http::IsWebAddress(std::string_view address) {
    return StartsWithIgnoreCase(address, "http://") || StartsWithIgnoreCase(address, "https://");
}
