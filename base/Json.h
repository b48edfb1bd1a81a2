#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "base/Error.h"

// A dynamic document. Lists and objects are shared: every handle to one sees its changes; Copy() makes one apart.
// A missing key reads as none, and so does everything below it. Members keep their order.
class Json {
public:
    enum class Kind : uint8_t { None, Null, Bool, Int, Double, Text, List, Object };
    struct Member;

    Json() = default;
    Json(std::nullptr_t) : kind_(Kind::Null) {}
    template <class T>
    requires std::is_arithmetic_v<T> Json(T value) {
        if constexpr (std::is_same_v<T, bool>) {
            kind_ = Kind::Bool;
            int_ = value;
        } else if constexpr (std::is_integral_v<T>) {
            kind_ = Kind::Int;
            int_ = int64_t(value);
        } else if constexpr (std::is_same_v<T, float>) {
            SetFloat(value);
        } else {
            kind_ = Kind::Double;
            double_ = value;
        }
    }
    Json(std::string_view text);
    Json(const std::string& text) : Json(std::string_view(text)) {}
    Json(const char* text) : Json(std::string_view(text)) {}
    static Json Object() { return Json(Kind::Object); }
    static Json List() { return Json(Kind::List); }
    // Json::Object("id", 5, "name", "barracks")
    template <class Value, class... Rest>
    static Json Object(std::string_view key, Value&& value, Rest&&... rest) {
        Json json = Object();
        json.AddAll(key, std::forward<Value>(value), std::forward<Rest>(rest)...);
        return json;
    }

    Json(const Json& other);
    Json(Json&& other) noexcept;
    Json& operator=(Json other);
    ~Json();

    // Throws an Error that names the place, the line and what is wrong.
    static Json Parse(std::string_view text, std::string_view place = "JSON");
    // A broken text reads as none.
    static Json TryParse(std::string_view text);

    Kind GetKind() const { return kind_; }
    bool Present() const { return kind_ != Kind::None; }
    bool IsNone() const { return kind_ == Kind::None; }
    bool IsNull() const { return kind_ == Kind::Null; }
    bool IsBool() const { return kind_ == Kind::Bool; }
    bool IsNumber() const { return kind_ == Kind::Int || kind_ == Kind::Double; }
    bool IsText() const { return kind_ == Kind::Text; }
    bool IsList() const { return kind_ == Kind::List; }
    bool IsObject() const { return kind_ == Kind::Object; }

    // Reading. A value of another kind gives the fallback; numbers and the texts of numbers convert.
    std::string Text(std::string_view fallback = "") const;
    const std::string& RawText() const;  // only for texts, else empty
    int Int(int fallback = 0) const;
    int64_t Long(int64_t fallback = 0) const;
    double Double(double fallback = 0) const;
    float Float(float fallback = 0) const { return float(Double(fallback)); }
    bool Bool(bool fallback = false) const;

    Json operator[](std::string_view key) const;
    Json operator[](const char* key) const { return (*this)[std::string_view(key)]; }
    Json operator[](const std::string& key) const { return (*this)[std::string_view(key)]; }
    Json operator[](int index) const;
    // Inside the document, until its next change; null when missing.
    const Json* Find(std::string_view key) const;
    bool Has(std::string_view key) const { return Find(key) != nullptr; }
    int Count() const;
    bool Empty() const { return Count() == 0; }
    const std::vector<Member>& Members() const;  // `for (auto& [key, value] : json.Members())`
    const std::vector<Json>& Items() const;

    // Changing. A none becomes the list or object that the change needs.
    void Set(std::string_view key, Json value);  // replaces, or appends
    void Add(std::string_view key, Json value);  // appends even when the key is there
    bool Remove(std::string_view key);
    void Add(Json value);
    void SetAt(int index, Json value);
    void RemoveAt(int index);
    // The given fields win, objects field by field; lists are replaced.
    void Merge(const Json& given);

    Json Copy() const;
    std::string Write() const;   // compact; a text keeps its quotes, a number its digits
    std::string Pretty() const;  // for people: two blanks a level
    bool operator==(const Json& other) const;

private:
    struct Node;
    struct TextNode;
    struct ListNode;
    struct ObjectNode;

    explicit Json(Kind kind);
    void SetFloat(float value);
    void AddAll() {}
    template <class Value, class... Rest>
    void AddAll(std::string_view key, Value&& value, Rest&&... rest) {
        Add(key, Json(std::forward<Value>(value)));
        AddAll(std::forward<Rest>(rest)...);
    }
    bool HasNode() const { return kind_ >= Kind::Text; }
    ListNode& AsList();
    ObjectNode& AsObject();
    void WriteTo(std::string& out, int indent) const;
    friend class JsonReader;

    Kind kind_ = Kind::None;
    union {
        int64_t int_ = 0;
        double double_;
        Node* node_;
    };
};

struct Json::Member {
    std::string key;
    Json value;
};
