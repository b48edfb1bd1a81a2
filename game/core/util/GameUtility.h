#pragma once
#include "game/core/generic/Any.h"

class League;
enum class BuildingRace;
enum class CollectionItemRarity;
enum class CollectionItemType;
enum class CapoAttachmentType;
enum class ResourceType;

enum class ValueFormatType {
    Int = 0,
    FloatTwoPoints = 1,
    Percentage = 2,
    String = 3,
    Multiplier = 4,
    Seconds = 5,
    SecondsLong = 6,
    Float = 7
};

// A family's icon as the server stores it: four numbers with "," between them.
struct SquadIconParts {
    int icon = 0;
    int color = 0;
    int border = 0;
    int borderLevel = 0;
};

// The toolbox that screens and managers share.
struct GameUtility {
    static constexpr int SECONDS_PER_MINUTE = 60;
    static constexpr int SECONDS_PER_HOUR = 3600;
    static constexpr int SECONDS_PER_DAY = 86400;
    static constexpr int SECONDS_PER_WEEK = 604800;
    static constexpr float slowmoSpeed = 0.17f;  // of the tutorial
    inline static Session<float> deltaCustomK = 1.0f;

    // ---- Economy and progress
    static int ResourceToRubies(int64_t resources);  // what missing resources cost in the premium currency
    static League RankToLeague(int rank);            // with a division that counts across all leagues
    static void UnassignAttachmentById(const std::string& id, CapoAttachmentType type);
    static void RemoveAttachmentById(const std::string& id, CapoAttachmentType type);
    static bool IsSpecialPack(const std::string& packId);
    static std::string GetColorByResourceType(ResourceType type);  // "FFCF00"
    static int MinutesToSeconds(int minutes) { return minutes < 1 ? 0 : minutes * 60; }
    static int HoursToSeconds(int hours) { return hours < 1 ? 0 : hours * 3600; }
    static int DaysToSeconds(int days) { return days < 1 ? 0 : days * 86400; }

    // ---- Item ids. Unknown ones give null, an empty text or "notSpecified".
    static Ptr<Sprite> GetKeySprite(const std::string& id);
    static std::string GetRewardTypeByID(const std::string& id);
    static std::string OnGetKeyDescription(const std::string& id, CollectionItemRarity rarity);
    static CollectionItemType GetCollectionItemType(const std::string& id);
    static std::string GetTargetType(BuildingRace race, int multiplier);  // "Defense (2x)"
    static SquadIconParts SquadIconStringToData(const std::string& text);
    static std::string SquadTypeToName(int type);
    static std::string TournamentFrequencyToName(int frequency);

    // ---- Things on the screen. All of them do nothing when their target is missing.
    static void SafeActive(Ptr<SceneObject> object, bool on);
    static void SafeActive(Ptr<Component> component, bool on);
    static void SafeActiveParent(Ptr<SceneObject> object, bool on);
    static void SafeActiveParent(Ptr<Component> component, bool on);
    static void SafeText(Ptr<Label> label, const std::string& text);
    static void SafeTextContract(Ptr<Label> label, const std::string& address);  // "0x12ab....89ef"
    static void SafeTextColor(Ptr<Label> label, const Color& color);
    static void SafeTextColor(Ptr<Label> label, const std::string& hex);
    static void SafeImgColor(Ptr<Image> image, const Color& color);
    static void SafeImgColor(Ptr<Image> image, const std::string& hex);
    static void SafeSprite(Ptr<Image> image, Ptr<Sprite> sprite);
    static void SafeTexture(Ptr<RawImage> image, Ptr<Texture> texture);
    static List<SceneObject*> GetAllChilds(Ptr<SceneObject> object, bool takeWithChildActiveSelf = false);
    static std::string GetHierarchyPath(Ptr<SceneObject> object);
    // The four bars of a selection frame grow in and shrink away.
    static void OnShowFrame(Ptr<SceneObject> left, Ptr<SceneObject> right, Ptr<SceneObject> top,
                            Ptr<SceneObject> bottom);
    static void OnHideFrame(Ptr<SceneObject> left, Ptr<SceneObject> right, Ptr<SceneObject> top,
                            Ptr<SceneObject> bottom);
    static float DeltaTimescale();  // for what goes on at full speed while the tutorial slows the game

    // ---- Routines and lists
    static void StopCoroutine(Ptr<Component> component, const Routine& routine);
    static void RefreshCoroutine(Ptr<Component> component, const Routine& running) {
        StopCoroutine(component, running);
    }
    static bool SafeCoroutineContext(Ptr<const Component> component);  // whether a routine may be started on it
    template <class T>
    static bool IsNullOrEmpty(const List<T>& list) {
        return list.Empty();
    }
    template <class T>
    static void ClearCacheViews(const List<Ref<T>>& cachedViews) {
        for (auto& view : cachedViews) SafeActive(view, false);
    }
    // One view for each element: those of last time first, then copies of the template. What is left over stays hidden.
    template <class T, class Data>
    static void ShowCachedViews(Ptr<std::type_identity_t<T>> template_, Ptr<SceneObject> parent,
                                const List<Data>& dataList, List<Ref<T>>& cachedViews,
                                std::type_identity_t<std::function<void(Ptr<T>, const Data&)>> setup = {}) {
        SafeActive(template_, false);
        ClearCacheViews(cachedViews);
        for (int i = 0; i < dataList.Count(); i++) {
            if (i == cachedViews.Count()) cachedViews.Add(SceneObject::CopyOf(template_, parent));
            SafeActive(cachedViews[i], true);
            if (setup) setup(cachedViews[i], dataList[i]);
        }
    }
    template <class T, class Data>
    static void ShowCachedViews(Ptr<std::type_identity_t<T>> template_, const List<Data>& dataList,
                                List<Ref<T>>& cachedViews,
                                std::type_identity_t<std::function<void(Ptr<T>, const Data&)>> setup = {}) {
        ShowCachedViews(template_, template_->Object()->Parent(), dataList, cachedViews, std::move(setup));
    }
    // A name in any case, or a number.
    template <class E>
    static E ToEnum(const Any& value, E defaultValue = E()) {
        return E(ToEnumNumber(value, int64_t(defaultValue), typeid(E)));
    }

    // ---- Numbers and texts
    static std::string InsertSpaces(int groupSize, const std::string& text);  // "," between the groups
    static std::string NumberToString(int64_t number);
    static std::string FormatNumber(int number) { return NumberToString(number); }
    static std::string FormatNumber(int64_t number) { return NumberToString(number); }
    static std::string FormatNumber(float number);
    static std::string FormatNumber(double number);
    static std::string PowerToString(int64_t power, bool formatColor = true);
    static std::string PowerToString(std::string power, bool formatColor = true);
    static std::string ShortNumber(int64_t number);  // where room is scarce: "5,000", "99.9k", "1.2M"
    static std::string EvenShorterNumber(int64_t number) { return ShortNumber(number); }
    static std::string ToShortedNumber(int64_t number) { return ShortNumber(number); }
    static std::string GetFormattedValue(float value, ValueFormatType type);
    static std::string GetColoredValue(float value, bool useBrackets, ValueFormatType valType,
                                       const std::string& colorHex, bool usePositiveSign = true);
    static std::string ReplaceAbilityTag(const std::string& text, const std::string& tag, float value,
                                         ValueFormatType valueType, float actualValue, ValueFormatType actualDamageType,
                                         bool usePlusSign = false);
    static std::string GetOrdinal(int value);  // only the ending: "st"
    static std::string TrimTextLengh(const std::string& text, int maxLengh);
    static std::string GetMonthName(int n);
    static std::string GetDayName(int n);
    static std::string ToTitleCase(const std::string& text);
    static std::string FormatLocalize(const std::string& key, const List<std::string>& replaces,
                                      const List<std::string>& values);
    static std::string FormatLocalize(const std::string& key, const std::string& oldValue, const std::string& newValue);
    static int ToInt(const Any& value) { return ParseInt(value.Text()).value_or(0); }
    static int64_t ToLong(const Any& value) { return ParseLong(value.Text()).value_or(0); }
    static float ToFloat(const Any& value) { return ParseFloat(value.Text()).value_or(0); }
    static bool IsNumber(const Any& value) { return value.IsNumber(); }

private:
    static int64_t ToEnumNumber(const Any& value, int64_t defaultValue, const std::type_info& type);
};
