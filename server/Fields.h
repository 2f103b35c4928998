// The fields of a plain struct, with their names, found by the compiler itself:
//
//     struct Jar { int Lids = 0; List<int> Contents; };
//     Fields::Each(jar, [](std::string_view name, auto& field) { ... }); // "Lids", then "Contents"
#pragma once

#include <string_view>
#include <tuple>

namespace Server::Fields {

struct Any { // stands for a value of any type while the fields are counted
    template <typename T>
    operator T() const;
};
// How many fields T has: the most values that it can be made from.
template <typename T, typename... Known>
consteval int Count() {
    if constexpr (requires { T{Known{}..., Any{}}; })
        return Count<T, Known..., Any>();
    else
        return sizeof...(Known);
}

// References to all fields. A struct with more than 26 fields must be split into several.
template <typename T>
constexpr auto All(T& all) {
    constexpr int count = Count<std::remove_const_t<T>>();
    static_assert(count >= 1 && count <= 26);
    // clang-format off
    if constexpr (count == 1) { auto& [a] = all; return std::tie(a); }
    if constexpr (count == 2) { auto& [a, b] = all; return std::tie(a, b); }
    if constexpr (count == 3) { auto& [a, b, c] = all; return std::tie(a, b, c); }
    if constexpr (count == 4) { auto& [a, b, c, d] = all; return std::tie(a, b, c, d); }
    if constexpr (count == 5) { auto& [a, b, c, d, e] = all; return std::tie(a, b, c, d, e); }
    if constexpr (count == 6) { auto& [a, b, c, d, e, f] = all; return std::tie(a, b, c, d, e, f); }
    if constexpr (count == 7) { auto& [a, b, c, d, e, f, g] = all; return std::tie(a, b, c, d, e, f, g); }
    if constexpr (count == 8) { auto& [a, b, c, d, e, f, g, h] = all; return std::tie(a, b, c, d, e, f, g, h); }
    if constexpr (count == 9) { auto& [a, b, c, d, e, f, g, h, i] = all; return std::tie(a, b, c, d, e, f, g, h, i); }
    if constexpr (count == 10) { auto& [a, b, c, d, e, f, g, h, i, j] = all; return std::tie(a, b, c, d, e, f, g, h, i, j); }
    if constexpr (count == 11) { auto& [a, b, c, d, e, f, g, h, i, j, k] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k); }
    if constexpr (count == 12) { auto& [a, b, c, d, e, f, g, h, i, j, k, l] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l); }
    if constexpr (count == 13) { auto& [a, b, c, d, e, f, g, h, i, j, k, l, m] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l, m); }
    if constexpr (count == 14) { auto& [a, b, c, d, e, f, g, h, i, j, k, l, m, n] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l, m, n); }
    if constexpr (count == 15) { auto& [a, b, c, d, e, f, g, h, i, j, k, l, m, n, o] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l, m, n, o); }
    if constexpr (count == 16) { auto& [a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p); }
    if constexpr (count == 17) { auto& [a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q); }
    if constexpr (count == 18) { auto& [a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r); }
    if constexpr (count == 19) { auto& [a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s); }
    if constexpr (count == 20) { auto& [a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t); }
    if constexpr (count == 21) { auto& [a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t, u] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t, u); }
    if constexpr (count == 22) { auto& [a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t, u, v] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t, u, v); }
    if constexpr (count == 23) { auto& [a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t, u, v, w] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t, u, v, w); }
    if constexpr (count == 24) { auto& [a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t, u, v, w, x] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t, u, v, w, x); }
    if constexpr (count == 25) { auto& [a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t, u, v, w, x, y] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t, u, v, w, x, y); }
    if constexpr (count == 26) { auto& [a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t, u, v, w, x, y, z] = all; return std::tie(a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t, u, v, w, x, y, z); }
    // clang-format on
}

// A pointer to a field. It is wrapped, since not every compiler takes such a pointer as a template parameter.
template <typename T>
struct Place {
    T Of;
};
template <typename T>
Place(T) -> Place<T>;

// The name of type T, or of the last of the given fields, without the namespace or struct that it belongs to. It is cut
// out of the name that the compiler gives this function.
template <typename T, Place... Fields>
consteval std::string_view Name() {
    std::string_view text = __PRETTY_FUNCTION__;
    if constexpr (sizeof...(Fields) == 0) {
        // "... [with T = Server::Jar; ...]" or "... [T = Server::Jar, ...]"
        text = text.substr(0, text.find_first_of(",;"));
    } else {
        // "... {(& sample<...>.Server::Jar::Lids)}; ...]" or "... {&sample.Value.Lids}>]"
        text = text.substr(text.find("Fields = "));
        text = text.substr(text.find('&'));
        text = text.substr(0, std::min(text.find(")}"), text.find("}>")));
    }
    return text.substr(text.find_last_of(":.") + 1);
}

// There is never such an object. Only the addresses of its fields are needed, to find their names.
template <typename T>
struct Sample {
    T Value;
};
template <typename T>
extern const Sample<T> sample;

template <typename T, typename Call>
void Each(T& all, Call call) {
    using Plain = std::remove_const_t<T>;
    [&]<size_t... Places>(std::index_sequence<Places...>) {
        const auto fields = All(all);
        (call(Name<Plain, Place{&std::get<Places>(All(sample<Plain>.Value))}>(), std::get<Places>(fields)), ...);
    }
    (std::make_index_sequence<std::tuple_size_v<decltype(All(all))>>());
}

} // namespace Server::Fields
