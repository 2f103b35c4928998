// A function that is handed over so that it can be called later. With an owner, such as `this` below, it is no longer
// called once the owner is destroyed, so it can use the owner safely:
//
//     void Ask(std::string question, Callback<void(bool confirm)> answer);
//
//     Ask("Shall it be locked?", {this, &Shop::LockAnswered});
//     Ask("Shall it be sold?", {this, OnYes([this] { Sell(item); })});
//     Ask("The shop has closed.", {this, WhateverAnswered([this] { Leave(); })});
//
// The function may take all of the signature's values or only the first ones. Where the first one is a bool, as here,
// it has to take that one, or to say when it is called, by OnYes or WhateverAnswered.
#pragma once

#include "engine/Ref.h"

#include <functional>
#include <tuple>

template <typename Signature>
class Callback;

template <typename Result, typename... Values>
class Callback<Result(Values...)> {
    using Given = std::tuple<Values...>;
    template <typename Call, size_t... Places>
    static constexpr bool Fits(std::index_sequence<Places...>) {
        return std::is_invocable_r_v<Result, Call&, std::tuple_element_t<Places, Given>...>;
    }
    template <typename First = void, typename...>
    static constexpr int Least = std::is_same_v<First, bool> ? 1 : 0; // how many of the values it has to take
    template <typename Call, int Count = sizeof...(Values)>
    static constexpr int Taken() { // how many it takes; -1: it doesn't fit them
        if constexpr (Count < Least<Values...>)
            return -1;
        else if constexpr (Fits<Call>(std::make_index_sequence<Count>()))
            return Count;
        else
            return Taken<Call, Count - 1>();
    }

public:
    Callback(std::nullptr_t = nullptr) {}
    template <typename Call>
    requires(Taken<Call>() >= 0) Callback(Call call) {
        static constexpr size_t count = Taken<Call>();
        if constexpr (count == sizeof...(Values))
            function = std::move(call);
        else
            function = [call = std::move(call)](Values... values) mutable -> Result {
                const std::tuple<const Values&...> given(values...);
                return [&]<size_t... Places>(std::index_sequence<Places...>)->Result {
                    return static_cast<Result>(call(std::get<Places>(given)...));
                }
                (std::make_index_sequence<count>());
            };
    }
    template <typename Owner, typename Call>
    Callback(Owner* owner, Call call) {
        if constexpr (std::is_member_function_pointer_v<Call>)
            Belong(owner, std::bind_front(call, owner));
        else
            Belong(owner, std::move(call));
    }

    explicit operator bool() const { return bool(function); }
    Result operator()(Values... values) const { return function(std::forward<Values>(values)...); }

private:
    void Belong(Ref<const Referable> owner, Callback call) {
        function = [owner = std::move(owner), call = std::move(call)](Values... values) {
            return owner ? call(std::forward<Values>(values)...) : Result();
        };
    }
    std::function<Result(Values...)> function;
};

template <typename Call>
auto OnYes(Call call) {
    return [call = std::move(call)](bool yes) {
        if (yes) call();
    };
}
// Notices need it, too: one that the player closes with the back key answers no.
template <typename Call>
auto WhateverAnswered(Call call) {
    return [call = std::move(call)](bool) { call(); };
}
