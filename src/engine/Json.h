// JSON as the game reads it: a missing member, a wrong kind or bad text is none and never fails. Values don't change.
//
//     Json answer = Json::Parse(request->Body());
//     if (answer["result"].Int(-1) == 0) Show(answer["list"][0]["name"].Text());
//     std::string body = Json::Object({{"token", token}, {"count", 3}}).Write();
#pragma once

#include "engine/Standard.h"

#include <nlohmann/json_fwd.hpp>

class Json {
public:
    Json() = default; // none
    static Json Parse(std::string_view text);

    bool IsNone() const { return !node; }
    bool IsObject() const;
    bool IsArray() const;
    bool Has(std::string_view member) const;
    Json operator[](std::string_view member) const;
    Json operator[](const char* member) const { return (*this)[std::string_view(member)]; }
    Json operator[](int index) const;
    int Count() const;                      // of an array or object
    std::vector<std::string> Names() const; // of an object's members, in their order

    // Numbers also come from texts such as "12", texts from numbers and truth values. What doesn't convert or fit gives
    // the other value.
    std::string Text(std::string_view otherwise = {}) const;
    int Int(int otherwise = 0) const;
    int64_t Long(int64_t otherwise = 0) const;
    double Real(double otherwise = 0) const;
    bool Bool(bool otherwise = false) const;

    // --- Writing
    Json(std::string_view text);
    Json(const char* text) : Json(std::string_view(text)) {}
    Json(const std::string& text) : Json(std::string_view(text)) {}
    Json(bool value);
    Json(double value);
    template <typename T>
    requires(std::is_integral_v<T> && !std::is_same_v<T, bool>) Json(T value) : Json(FromWhole(value)) {}
    static Json Object(std::initializer_list<std::pair<std::string, Json>> members);
    static Json Object(const std::vector<std::pair<std::string, Json>>& members); // of a name twice the last holds
    static Json Array(const std::vector<Json>& items);
    std::string Write() const; // on one line; none is "null"

private:
    using Node = nlohmann::ordered_json;
    explicit Json(std::shared_ptr<const Node> node) : node(std::move(node)) {}
    static Json FromWhole(int64_t value);

    // A part shares the life of the whole.
    std::shared_ptr<const Node> node;
};
