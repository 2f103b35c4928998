#include "ui/chat/GmRules.h"

#include "game/GameMain.h"
#include "requests/NetworkMain.h"

namespace GmRules {
void Request::Send() const {
    Game().networkMain->SendGMChat(Type, Index, Count, Count2, Name);
}

Rule Plain(int type, int value) {
    return [=](const Order&, Request& request) {
        request = {type, value, value, value};
        return true;
    };
}

// Sends the value as one member of the request; the others get the value `rest`.
static Rule One(int type, int Request::*place, Value value, int rest = NotSet) {
    return [=](const Order& order, Request& request) {
        if (!order.Has(1) && !value.MayMiss) return false;
        const Number typed = order.At(1);
        if (!typed && !value.Error.empty()) Log::Error("{}", value.Error);
        const Number number = typed ? std::clamp(*typed, value.From, value.To) : value.Otherwise;
        if (!number) return false;
        if (!value.Report.empty()) Log::Info("{}{}", value.Report, *number);
        request = {type, rest, rest, rest};
        request.*place = *number;
        return true;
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
    return [=](const Order& order, Request& request) {
        request = {type, 0};
        return order.Has(1);
    };
}
Rule Two(int type, TwoValues values) {
    return [=](const Order& order, Request& request) {
        const Number first = order.At(1), second = order.At(2);
        if (!first) return false;
        if (values.Error && order.Has(2) && !second) {
            Log::Error("{}", values.Error);
            return false;
        }
        request = {type, std::min(*first, values.MostOfFirst),
                   std::clamp(second.value_or(values.Usual), values.From, values.To)};
        return true;
    };
}
Rule OneOrTwo(int type) {
    return [=](const Order& order, Request& request) {
        request = {type, order.At(1).value_or(NotSet), order.At(2).value_or(NotSet)};
        return order.Has(1);
    };
}
Rule Both(int type) {
    return [=](const Order& order, Request& request) {
        const Number a = order.At(1), b = order.At(2);
        if (a && b) request = {type, *a, *b};
        return a && b;
    };
}
Rule Three(int type, int first, int second, int third) {
    return [=](const Order& order, Request& request) {
        const Number a = order.At(1), b = order.At(2), c = order.At(3);
        if (!a || !b || !c) return false;
        request = {type, std::min(*a, first), std::min(*b, second), std::min(*c, third)};
        return true;
    };
}
Rule AtOnce(int type) {
    return [=](const Order&, Request&) {
        Request{type, 0, 0, 0}.Send();
        return true;
    };
}
} // namespace GmRules
