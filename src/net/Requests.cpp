#include "net/Requests.h"

#include "engine/ui/DoublePress.h"
#include "engine/ui/PressTrail.h"
#include "net/CNetworkManager.h"
#include "net/CPacket.h"
#include "protocol/Messages.h"

Handlers<> Requests::Changed;

struct AskedTogether {
    Ref<Component> Owner;
    Requests::Ended Ended;
    std::shared_ptr<AskedTogether> Around; // the Ask call within which this one was made
    bool WasShown = true;                  // whether the owner was shown; if so, hiding it ends the request
    bool IsPatient = false;
    int Open = 1;                  // how many requests are still open; the call of Ask itself counts as one
    std::optional<RequestEnd> How; // empty while none has ended
};

namespace {
using Asked = AskedTogether;

// Seconds after which the input is free again, and after which an answer isn't awaited any more.
constexpr float MostLocked = 10, MostAwaited = 30;

struct Pending {
    int Number = 0;
    const MessageInfo* Request = nullptr; // null for an InputLock, which awaits no answer
    std::optional<UILock> Reason;
    std::shared_ptr<Asked> Together;
    float Seconds = 0;   // how long the request has waited
    bool IsLate = false; // the player goes on, but whoever has asked patiently still waits
    int Press = PressTrail::Now();
};

struct AllPending {
    std::vector<Pending> List; // the oldest first
    // These have ended without an answer, which may still come. It is first taken for that of a request in List.
    std::vector<Pending> GivenUp;
    std::shared_ptr<Asked> Asking;
    bool IsRefusal = false;
    Ref<CNetworkManager> Connection;
};
AllPending& All() {
    static AllPending all;
    return all;
}
// The first request of this kind that may still be answered; null if there is none.
const Pending* FindAwaited(auto&& isMeant) {
    for (const auto* list : {&All().List, &All().GivenUp})
        if (const auto found = std::ranges::find_if(*list, isMeant); found != list->end()) return &*found;
    return nullptr;
}

int lastNumber = 0;
int Add(Pending one) {
    const bool locks = one.Reason.has_value();
    one.Number = ++lastNumber;
    All().List.push_back(std::move(one));
    if (locks) Requests::Changed.Fire();
    return lastNumber;
}

// how: empty for a part that has sent nothing itself.
void EndPart(Asked& together, std::optional<RequestEnd> how) {
    // When requests that were asked together end in different ways, the first end that isn't Answered is reported.
    if (how && together.How.value_or(RequestEnd::Answered) == RequestEnd::Answered) together.How = how;
    --together.Open;
    if (together.Open > 0) return;
    if (together.Owner && together.Ended)
        Guarded("end of a request",
                [&] { std::exchange(together.Ended, {})(together.How.value_or(RequestEnd::NotSent)); });
    const std::shared_ptr<Asked> around = std::exchange(together.Around, nullptr);
    if (around) EndPart(*around, together.How);
}
void End(int number, RequestEnd how) {
    AllPending& all = All();
    std::erase_if(all.GivenUp, [&](const Pending& one) { return one.Number == number; });
    const auto found = std::ranges::find(all.List, number, &Pending::Number);
    if (found == all.List.end()) return;
    const Pending ended = std::move(*found);
    all.List.erase(found);
    const bool isGivenUp = how == RequestEnd::OwnerGone || how == RequestEnd::TimedOut;
    if (isGivenUp && ended.Request && ended.Seconds <= MostAwaited)
        all.GivenUp.push_back(
            {.Number = number, .Request = ended.Request, .Seconds = ended.Seconds, .Press = ended.Press});
    if (ended.Reason) Requests::Changed.Fire();
    if (ended.Together) EndPart(*ended.Together, how);
}

bool HasLostOwner(const Pending& one) {
    if (!one.Together) return false;
    const Ref<Component>& owner = one.Together->Owner;
    return !owner || (one.Together->WasShown && !owner->Object().ActiveInHierarchy());
}
} // namespace

void Requests::SendThrough(const Ref<CNetworkManager>& connection) {
    All() = {.Connection = connection};
}
static bool SendNow(const SIOCPPacket& packet, size_t size) {
    DoublePress::HappensOnce();
    const Ref<CNetworkManager>& connection = All().Connection;
    return connection && connection->send(packet, size);
}
bool Requests::Send(const SIOCPPacket& packet, size_t size, std::optional<UILock> reason) {
    return reason || All().Asking ? SendAwaited(packet, size, reason) : SendNow(packet, size);
}
bool Requests::SendAwaited(const SIOCPPacket& packet, size_t size, std::optional<UILock> reason) {
    if (!SendNow(packet, size)) return false;
    Await(packet.m_Header.wID[0], reason);
    return true;
}
void Requests::Await(uint16_t request, std::optional<UILock> reason) {
    const auto& together = All().Asking;
    const MessageInfo* answered = FindAnsweredRequest(request);
    if (!answered) return Log::Error("{} is never answered", NameOfMessage(request));
    if (together) together->Open++;
    Add({.Request = answered, .Reason = reason, .Together = together});
}

static void AskTogether(Component& owner, const std::function<void()>& ask, Requests::Ended ended, bool isPatient) {
    const auto around = All().Asking;
    const auto together = std::make_shared<Asked>(Asked{.Owner = &owner,
                                                        .Ended = std::move(ended),
                                                        .Around = around,
                                                        .WasShown = owner.Object().ActiveInHierarchy(),
                                                        .IsPatient = isPatient});
    if (around) around->Open++;
    All().Asking = together;
    Guarded("request", ask);
    All().Asking = around;
    EndPart(*together, {});
}
void Requests::Ask(Component& owner, const std::function<void()>& ask, Ended ended) {
    AskTogether(owner, ask, std::move(ended), false);
}
void Requests::AskPatiently(Component& owner, const std::function<void()>& ask, Ended ended) {
    AskTogether(owner, ask, std::move(ended), true);
}

LaterRequest::LaterRequest() : together(All().Asking) {
    DoublePress::HappensOnce();
    if (together) together->Open++;
}
LaterRequest::~LaterRequest() {
    if (together) EndPart(*together, {});
}
void LaterRequest::Ask(const std::function<void()>& ask) const {
    const auto around = std::exchange(All().Asking, together);
    Guarded("request", ask);
    All().Asking = around;
}

bool Requests::IsLocked() {
    const auto& list = All().List;
    return std::any_of(list.begin(), list.end(), [](const Pending& one) { return one.Reason.has_value(); });
}
bool Requests::IsLocked(UILock reason) {
    const auto& list = All().List;
    return std::any_of(list.begin(), list.end(), [&](const Pending& one) { return one.Reason == reason; });
}
bool Requests::IsLockedByServer() {
    const auto& list = All().List;
    return std::any_of(list.begin(), list.end(), [](const Pending& one) { return one.Reason && one.Request; });
}
std::set<UILock> Requests::Reasons() {
    std::set<UILock> reasons;
    for (const Pending& one : All().List)
        if (one.Reason) reasons.insert(*one.Reason);
    return reasons;
}

static void EndThose(RequestEnd how, const std::function<bool(const Pending&)>& which) {
    std::vector<int> numbers; // a copy, since the end of a request may start new ones
    for (const auto* list : {&All().List, &All().GivenUp})
        for (const Pending& one : *list)
            if (which(one)) numbers.push_back(one.Number);
    for (int number : numbers) End(number, how);
}
void Requests::EndAll(RequestEnd how) {
    EndThose(how, [](const Pending&) { return true; });
}
void Requests::Failed(int request) {
    EndThose(RequestEnd::Refused, [&](const Pending& one) { return one.Number == request || !one.Request; });
}

int Requests::AnsweredBy(const CPacket& packet) {
    All().IsRefusal = false;
    const Pending* answered = FindAwaited(
        [&](const Pending& one) { return one.Request && one.Request->IsAnsweredBy(packet.pop_protocol_id()); });
    if (!answered) return 0;
    const MessageInfo* message = MessageOfId(packet.pop_protocol_id());
    const bool comesUnasked = message->IsAnswer && !message->IsAnswer(packet.getBody<SIOCPPacket>());
    return comesUnasked ? 0 : answered->Number;
}
int Requests::PressBehind(int request) {
    const Pending* found = FindAwaited([&](const Pending& one) { return one.Number == request; });
    return found ? found->Press : 0;
}
void Requests::Answered(int request) {
    End(request, All().IsRefusal ? RequestEnd::Refused : RequestEnd::Answered);
}
bool Requests::IsAwaited(uint16_t request) {
    return FindAwaited([&](const Pending& one) { return one.Request && one.Request->Id == request; }) != nullptr;
}
void Requests::Refused() {
    All().IsRefusal = true;
}

bool Requests::Step() {
    // A very long frame, as when a map is loaded, counts as one second, since no answer could be read during it.
    const float seconds = std::min(Clock::UnscaledFrameTime(), 1.f);
    std::vector<std::pair<int, RequestEnd>> ended;
    bool isLate = false;
    std::vector<Pending>& givenUp = All().GivenUp;
    for (Pending& one : givenUp) one.Seconds += seconds;
    std::erase_if(givenUp, [](const Pending& one) { return one.Seconds > MostAwaited; });
    for (Pending& one : All().List) {
        one.Seconds += seconds;
        if (HasLostOwner(one))
            ended.emplace_back(one.Number, RequestEnd::OwnerGone);
        else if (one.Request && one.Seconds > MostAwaited)
            ended.emplace_back(one.Number, RequestEnd::TimedOut);
        else if (one.Request && !one.IsLate && one.Seconds > MostLocked) {
            Log::Warning("{} has no answer yet", one.Request->Name);
            isLate = true;
            if (one.Together && one.Together->IsPatient) {
                one.Reason.reset();
                one.IsLate = true;
            } else {
                ended.emplace_back(one.Number, RequestEnd::TimedOut);
            }
        }
    }
    if (isLate) Changed.Fire(); // for patient askers; End does it for the others
    for (const auto& [number, how] : ended) End(number, how);
    return isLate;
}

InputLock::InputLock(UILock reason, Component& owner)
    : number(Add({.Reason = reason, .Together = std::make_shared<Asked>(Asked{.Owner = &owner})})) {}

void InputLock::Release() {
    const int released = std::exchange(number, 0); // set to 0 first, since those who are told may call Release again
    if (released != 0) End(released, RequestEnd::Answered);
}
