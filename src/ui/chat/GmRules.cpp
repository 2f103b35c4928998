#include "ui/chat/GmRules.h"

#include "game/GameMain.h"
#include "requests/NetworkMain.h"

namespace GmRules {
void Request::Send() const {
    Game().networkMain->SendGMChat(Type, Index, Count, Count2, Name, Numbers);
}

Rule Plain(int type, int value) {
    return [=](const Order&) -> Requests { return {Request{type, value, value, value}}; };
}

// Sends the values as members of the request, from this one on; the others get the value `rest`.
static Rule Read(int type, const List<Value>& values, size_t from = 0, int rest = NotSet) {
    return [=](const Order& order) -> Requests {
        static constexpr int Request::*Members[]{&Request::Index, &Request::Count, &Request::Count2};
        for (int i = 0; i < values.Count(); ++i)
            if (!order.Has(i + 1) && !values[i].IfMissing) return {};
        Request request{type, rest, rest, rest};
        for (int i = 0; i < values.Count(); ++i) {
            const Value& value = values[i];
            const Number typed = order.At(i + 1);
            const bool isThere = order.Has(i + 1);
            if (isThere && !typed && !value.Error.empty()) Log::Error("{}", value.Error);
            const Number number = typed     ? std::clamp(*typed, value.From, value.To)
                                  : isThere ? value.IfNoNumber
                                            : value.IfMissing;
            if (!number) return {};
            if (!value.Report.empty()) Log::Info("{}{}", value.Report, *number);
            request.*Members[from + static_cast<size_t>(i)] = *number;
        }
        return {request};
    };
}
Rule Index(int type, Value value) {
    return Read(type, {value});
}
Rule Count(int type, Value value) {
    return Read(type, {value}, 1);
}
Rule Several(int type, const List<Value>& values) {
    return Read(type, values);
}
Rule Lock(int type, bool closes) {
    return Read(type, {Value{}}, 0, closes ? 1 : 0);
}
Rule AtOnce(int type) {
    return [=](const Order&) -> Requests { return {Request{type, 0, 0, 0}, Request{}}; };
}
} // namespace GmRules
