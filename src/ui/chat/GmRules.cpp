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

// Sends the value as one member of the request; the others get the value `rest`.
static Rule One(int type, int Request::*place, Value value, int rest = NotSet) {
    return [=](const Order& order) -> Requests {
        if (!order.Has(1) && !value.MayMiss) return {};
        const Number typed = order.At(1);
        if (!typed && !value.Error.empty()) Log::Error("{}", value.Error);
        const Number number = typed ? std::clamp(*typed, value.From, value.To) : value.Otherwise;
        if (!number) return {};
        if (!value.Report.empty()) Log::Info("{}{}", value.Report, *number);
        Request request{type, rest, rest, rest};
        request.*place = *number;
        return {request};
    };
}
Rule Index(int type, Value value) {
    return One(type, &Request::Index, value);
}
Rule Count(int type, Value value) {
    return One(type, &Request::Count, value);
}
Rule Lock(int type, bool closes) {
    return One(type, &Request::Index, {}, closes ? 1 : 0);
}
Value IfNoNumber(int otherwise) {
    return {.Otherwise = otherwise};
}
Value IfMissing(int otherwise) {
    return {.Otherwise = otherwise, .MayMiss = true};
}
Rule IndexZero(int type) {
    return [=](const Order& order) -> Requests {
        if (!order.Has(1)) return {};
        return {Request{type, 0}};
    };
}
Rule Two(int type, TwoValues values) {
    return [=](const Order& order) -> Requests {
        const Number first = order.At(1), second = order.At(2);
        if (!first) return {};
        if (values.MustBeNumber && order.Has(2) && !second) {
            Log::Error("{}", FormatError);
            return {};
        }
        return {Request{type, std::min(*first, values.MostOfFirst),
                        std::clamp(second.value_or(values.Usual), values.From, values.To)}};
    };
}
Rule OneOrTwo(int type) {
    return [=](const Order& order) -> Requests {
        if (!order.Has(1)) return {};
        return {Request{type, order.At(1).value_or(NotSet), order.At(2).value_or(NotSet)}};
    };
}
Rule Both(int type) {
    return [=](const Order& order) -> Requests {
        const Number a = order.At(1), b = order.At(2);
        if (!a || !b) return {};
        return {Request{type, *a, *b}};
    };
}
Rule Three(int type, int first, int second, int third) {
    return [=](const Order& order) -> Requests {
        const Number a = order.At(1), b = order.At(2), c = order.At(3);
        if (!a || !b || !c) return {};
        return {Request{type, std::min(*a, first), std::min(*b, second), std::min(*c, third)}};
    };
}
Rule AtOnce(int type) {
    return [=](const Order&) -> Requests { return {Request{type, 0, 0, 0}, Request{}}; };
}
} // namespace GmRules
