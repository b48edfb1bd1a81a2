/*
 * Lets the player pick a country or a language from a searchable list and hands the pick to a
 * callback. CountryArrays turns codes into names through parallel lists matched by index, and
 * keeps the player's own choice in the settings. UILocationBrowser registers itself as the
 * callback and opens the window, the view builds a row for each choice, and a tapped row goes back
 * through OnPick to the field. Type and callback live on the window, so the type must be set
 * before it opens and the callback before a row is tapped.
 */
#include "game/account/UIWindowCountryPicker.h"

#include "engine/files/Settings.h"
#include "engine/platform/Device.h"
#include "game/alliance/FamilyFlag.h"
#include "game/core/hub/GameUI.h"
#include "game/ui/localization/LocalizationManager.h"
#include "game/ui/widgets/UIGameButton.h"

// The type decides what the view builds: languageChange gives languages without flags,
// locationChange gives countries with flags, and usersList gets the country header but no rows.
ENUM(CountryPickerType, languageChange, locationChange, usersList)
FIELDS(UICountryObject, label, flag)
FIELDS(UIWindowCountryPicker, BASE(UIWindow))
FIELDS(UICountryPickerView, BASE(UIView), header, input, nothingFound, CountryPrefab)
OPERATIONS(UICountryPickerView, OnValueChange)
FIELDS(UILocationBrowser, selectedName, Value, text, flag)
OPERATIONS(UILocationBrowser, OnBrowse)

const List<std::string> CountryArrays::availableLanguagesAbbreviations{"EN", "LV"};
// Matched by index with the codes above, so EN gives "English" and LV gives "Latviski". Both lists
// must grow together and in the same order. These names are shown as they stand and do not go
// through the dictionary.
const List<std::string> CountryArrays::availableLanguageNames{"English", "Latviski"};
// The order follows the English names in the list below, not the codes: DZ stands at index 3
// because "Algeria" does. A code put in or taken out here needs the same change at the same index
// in Names, or the countries after it get their neighbour's name. IA has to stay first, because
// the picker keeps the first entry on top and sorts the rest.
const List<std::string> CountryArrays::Abbreviations{
    "IA", "AF", "AL", "DZ", "AS", "AD", "AO", "AI", "AQ", "AG", "AR", "AM", "AW", "AU", "AT", "AZ", "BS", "BH", "BD",
    "BB", "BY", "BE", "BZ", "BJ", "BM", "BT", "BO", "BA", "BW", "BV", "BR", "IO", "BN", "BG", "BF", "BI", "KH", "CM",
    "CA", "CV", "KY", "CF", "TD", "CL", "CN", "CX", "CC", "CO", "KM", "CG", "CD", "CK", "CR", "CI", "HR", "CU", "CY",
    "CZ", "DK", "DJ", "DM", "DO", "EC", "EG", "SV", "GQ", "ER", "EE", "ET", "FK", "FO", "FJ", "FI", "FR", "GF", "PF",
    "TF", "GA", "GM", "GE", "DE", "GH", "GI", "GR", "GL", "GD", "GP", "GU", "GT", "GN", "GW", "GY", "HT", "HM", "VA",
    "HN", "HK", "HU", "IS", "IN", "ID", "IR", "IQ", "IE", "IL", "IT", "JM", "JP", "JO", "KZ", "KE", "KI", "KP", "KR",
    "KW", "KG", "LA", "LV", "LB", "LS", "LR", "LY", "LI", "LT", "LU", "MO", "MK", "MG", "MW", "MY", "MV", "ML", "MT",
    "MH", "MQ", "MR", "MU", "YT", "MX", "FM", "MD", "MC", "MN", "MS", "MA", "MZ", "MM", "NA", "NR", "NP", "NL", "AN",
    "NC", "NZ", "NI", "NE", "NG", "NU", "NF", "MP", "NO", "OM", "PK", "PW", "PS", "PA", "PG", "PY", "PE", "PH", "PN",
    "PL", "PT", "PR", "QA", "RE", "RO", "RU", "RW", "SH", "KN", "LC", "PM", "VC", "WS", "SM", "ST", "SA", "SN", "CS",
    "SC", "SL", "SG", "SK", "SI", "SB", "SO", "ZA", "GS", "ES", "LK", "SD", "SR", "SJ", "SZ", "SE", "CH", "SY", "TW",
    "TJ", "TZ", "TH", "TL", "TG", "TK", "TO", "TT", "TN", "TR", "TM", "TC", "TV", "UG", "UA", "AE", "GB", "US", "UM",
    "UY", "UZ", "VU", "VE", "VN", "VG", "VI", "WF", "EH", "YE", "ZM", "ZW"};
// The English names do two jobs: they are the fallback when the dictionary has no translation, and
// the text that GetCodeByName looks up. A changed spelling therefore also changes which names can
// be turned back into codes. Each name has to be unique, since a lookup yields a single index.
const List<std::string> CountryArrays::Names{"International",
                                             "Afghanistan",
                                             "Albania",
                                             "Algeria",
                                             "American Samoa",
                                             "Andorra",
                                             "Angola",
                                             "Anguilla",
                                             "Antarctica",
                                             "Antigua and Barbuda",
                                             "Argentina",
                                             "Armenia",
                                             "Aruba",
                                             "Australia",
                                             "Austria",
                                             "Azerbaijan",
                                             "Bahamas",
                                             "Bahrain",
                                             "Bangladesh",
                                             "Barbados",
                                             "Belarus",
                                             "Belgium",
                                             "Belize",
                                             "Benin",
                                             "Bermuda",
                                             "Bhutan",
                                             "Bolivia",
                                             "Bosnia and Herzegovina",
                                             "Botswana",
                                             "Bouvet Island",
                                             "Brazil",
                                             "British Indian Ocean Territory",
                                             "Brunei Darussalam",
                                             "Bulgaria",
                                             "Burkina Faso",
                                             "Burundi",
                                             "Cambodia",
                                             "Cameroon",
                                             "Canada",
                                             "Cape Verde",
                                             "Cayman Islands",
                                             "Central African Republic",
                                             "Chad",
                                             "Chile",
                                             "China",
                                             "Christmas Island",
                                             "Cocos (Keeling) Islands",
                                             "Colombia",
                                             "Comoros",
                                             "Congo",
                                             "Congo, the Democratic Republic of the",
                                             "Cook Islands",
                                             "Costa Rica",
                                             "Cote D'Ivoire",
                                             "Croatia",
                                             "Cuba",
                                             "Cyprus",
                                             "Czech Republic",
                                             "Denmark",
                                             "Djibouti",
                                             "Dominica",
                                             "Dominican Republic",
                                             "Ecuador",
                                             "Egypt",
                                             "El Salvador",
                                             "Equatorial Guinea",
                                             "Eritrea",
                                             "Estonia",
                                             "Ethiopia",
                                             "Falkland Islands (Malvinas)",
                                             "Faroe Islands",
                                             "Fiji",
                                             "Finland",
                                             "France",
                                             "French Guiana",
                                             "French Polynesia",
                                             "French Southern Territories",
                                             "Gabon",
                                             "Gambia",
                                             "Georgia",
                                             "Germany",
                                             "Ghana",
                                             "Gibraltar",
                                             "Greece",
                                             "Greenland",
                                             "Grenada",
                                             "Guadeloupe",
                                             "Guam",
                                             "Guatemala",
                                             "Guinea",
                                             "Guinea-Bissau",
                                             "Guyana",
                                             "Haiti",
                                             "Heard Island and Mcdonald Islands",
                                             "Holy See (Vatican City State)",
                                             "Honduras",
                                             "Hong Kong",
                                             "Hungary",
                                             "Iceland",
                                             "India",
                                             "Indonesia",
                                             "Iran, Islamic Republic of",
                                             "Iraq",
                                             "Ireland",
                                             "Israel",
                                             "Italy",
                                             "Jamaica",
                                             "Japan",
                                             "Jordan",
                                             "Kazakhstan",
                                             "Kenya",
                                             "Kiribati",
                                             "Korea, Democratic People's Republic of",
                                             "Korea, Republic of",
                                             "Kuwait",
                                             "Kyrgyzstan",
                                             "Lao People's Democratic Republic",
                                             "Latvia",
                                             "Lebanon",
                                             "Lesotho",
                                             "Liberia",
                                             "Libyan Arab Jamahiriya",
                                             "Liechtenstein",
                                             "Lithuania",
                                             "Luxembourg",
                                             "Macao",
                                             "Macedonia, the Former Yugoslav Republic of",
                                             "Madagascar",
                                             "Malawi",
                                             "Malaysia",
                                             "Maldives",
                                             "Mali",
                                             "Malta",
                                             "Marshall Islands",
                                             "Martinique",
                                             "Mauritania",
                                             "Mauritius",
                                             "Mayotte",
                                             "Mexico",
                                             "Micronesia, Federated States of",
                                             "Moldova, Republic of",
                                             "Monaco",
                                             "Mongolia",
                                             "Montserrat",
                                             "Morocco",
                                             "Mozambique",
                                             "Myanmar",
                                             "Namibia",
                                             "Nauru",
                                             "Nepal",
                                             "Netherlands",
                                             "Netherlands Antilles",
                                             "New Caledonia",
                                             "New Zealand",
                                             "Nicaragua",
                                             "Niger",
                                             "Nigeria",
                                             "Niue",
                                             "Norfolk Island",
                                             "Northern Mariana Islands",
                                             "Norway",
                                             "Oman",
                                             "Pakistan",
                                             "Palau",
                                             "Palestinian Territory, Occupied",
                                             "Panama",
                                             "Papua New Guinea",
                                             "Paraguay",
                                             "Peru",
                                             "Philippines",
                                             "Pitcairn",
                                             "Poland",
                                             "Portugal",
                                             "Puerto Rico",
                                             "Qatar",
                                             "Reunion",
                                             "Romania",
                                             "Russian Federation",
                                             "Rwanda",
                                             "Saint Helena",
                                             "Saint Kitts and Nevis",
                                             "Saint Lucia",
                                             "Saint Pierre and Miquelon",
                                             "Saint Vincent and the Grenadines",
                                             "Samoa",
                                             "San Marino",
                                             "Sao Tome and Principe",
                                             "Saudi Arabia",
                                             "Senegal",
                                             "Serbia and Montenegro",
                                             "Seychelles",
                                             "Sierra Leone",
                                             "Singapore",
                                             "Slovakia",
                                             "Slovenia",
                                             "Solomon Islands",
                                             "Somalia",
                                             "South Africa",
                                             "South Georgia and the South Sandwich Islands",
                                             "Spain",
                                             "Sri Lanka",
                                             "Sudan",
                                             "Suriname",
                                             "Svalbard and Jan Mayen",
                                             "Swaziland",
                                             "Sweden",
                                             "Switzerland",
                                             "Syrian Arab Republic",
                                             "Taiwan, Province of China",
                                             "Tajikistan",
                                             "Tanzania, United Republic of",
                                             "Thailand",
                                             "Timor-Leste",
                                             "Togo",
                                             "Tokelau",
                                             "Tonga",
                                             "Trinidad and Tobago",
                                             "Tunisia",
                                             "Turkey",
                                             "Turkmenistan",
                                             "Turks and Caicos Islands",
                                             "Tuvalu",
                                             "Uganda",
                                             "Ukraine",
                                             "United Arab Emirates",
                                             "United Kingdom",
                                             "United States",
                                             "United States Minor Outlying Islands",
                                             "Uruguay",
                                             "Uzbekistan",
                                             "Vanuatu",
                                             "Venezuela",
                                             "Vietnam",
                                             "Virgin Islands, British",
                                             "Virgin Islands, US",
                                             "Wallis and Futuna",
                                             "Western Sahara",
                                             "Yemen",
                                             "Zambia",
                                             "Zimbabwe"};

// Finds the text in one list and returns the entry at the same index of the other, which is why
// the target must be at least as long as the source. Text that is not found gives an empty string,
// and the callers use that as the sign for "unknown". For example "LV" in Abbreviations leads to
// "Latvia" in Names.
static std::string Translate(const List<std::string>& from, const List<std::string>& to, const std::string& text) {
    int index = from.IndexOf(text);
    return index < 0 ? "" : to[index];
}
// Gives the English name whatever language the game is in. The codes in the table are upper case
// and the argument is looked up as it comes. UILocationBrowser::Show also uses the empty result to
// tell whether a code is known.
std::string CountryArrays::GetNameByISO(const std::string& iso) { return Translate(Abbreviations, Names, iso); }
// The name in the player's language, for rows and fields. It first makes sure that the code is in
// the table, then asks the dictionary and falls back to English.
std::string CountryArrays::ShownName(const std::string& iso) {
    std::string english = GetNameByISO(iso);  // as it is written: players look for it, and lists follow it
    // For "DE" the key is "country_DE", and without such an entry the result is "Germany". An
    // unknown code ends with an empty string before the dictionary is asked, so a stray "country_"
    // entry cannot give a name to a code that the table lacks.
    return english.empty() ? "" : LocalizationManager::instance->_localizedDictionary.Get("country_" + iso, english);
}
// Looks in the short language lists, not among the countries. "LV" is in both tables and gives
// "Latviski" here but "Latvia" from GetNameByISO, so the caller has to know which kind of code it
// holds.
std::string CountryArrays::GetLanguageByISO(const std::string& iso) {
    return Translate(availableLanguagesAbbreviations, availableLanguageNames, iso);
}
// The way back from GetNameByISO, for the English names of the table. A translated name from
// ShownName is not in that list unless it happens to be spelled the same, and then the result is
// empty.
std::string CountryArrays::GetCodeByName(const std::string& countryName) {
    return Translate(Names, Abbreviations, countryName);
}

// Own and Choose must use the same key. Under another key, a choice that was stored earlier would
// no longer be found.
static constexpr const char* ChosenKey = "COUNTRY";
// A stored choice comes before the country of the device, which serves as the default until Choose
// has been called. The result is not compared with the table, so a device code that the table
// lacks comes back as it is and has an empty ShownName.
std::string CountryArrays::Own() { return engine::Settings::Text(ChosenKey, engine::Device::Country()); }
// Stores the code without looking it up, so it is up to the caller to pass one from the table.
void CountryArrays::Choose(const std::string& iso) {
    engine::Settings::SetText(ChosenKey, iso);
    // Written out at once, so the choice does not depend on a later save.
    engine::Settings::Save();
}

// ---- The window ----------------------------------------------------------------------------------------------------

UIWindowCountryPicker::UIWindowCountryPicker() {
    viewAssetPath = "ui/account/UICountryPickerView";
    _hierarchyPriority = 1;
    _showResouceBar = false;
}
// The type has to be in place before Open, because the view reads it in OnOpen to choose the
// header and the rows. Opened the other way round, the view could build its list for the type of
// the previous use.
void UIWindowCountryPicker::Init(CountryPickerType pickerType) {
    type = pickerType;
    Open();
}
// Returns the window itself, so that a caller can go straight on to Init. There is room for one
// callback, and a new one takes the place of the old.
Ptr<UIWindowCountryPicker> UIWindowCountryPicker::SetCallback(
    std::function<void(const std::string&, const std::string&)> callback) {
    // A callback stays here until a pick uses it up or another replaces it. Each caller should
    // therefore set its own before Init.
    cb = std::move(callback);
    return this;
}
// Called by a tapped row. The callback is optional: without one the window just closes.
void UIWindowCountryPicker::OnPick(const std::string& iso, const std::string& name) {
    // Taken out before anything else, so a callback answers one pick at most. The field is already
    // empty when the callback runs, and a new callback set from inside it is not wiped afterwards.
    auto picked = std::exchange(cb, {});
    // Closed before the callback runs, so a callback that opens this window again is not undone by
    // this Close.
    Close();
    if (picked) picked(iso, name);
}

// ---- The list ------------------------------------------------------------------------------------------------------

void UICountryObject::Initialize(const std::string& iso, const std::string& name) {
    // Code and full name are kept on the row, because the tap handler reads them from here and the
    // search compares the name.
    _iso = iso;
    _name = name;
    // Only the label is shortened, to 30 units. "South Georgia and the South Sandwich Islands" is
    // longer than that, yet a search for "sandwich" still finds it, since _name holds the whole
    // text.
    label->SetText(Cut16(name, 0, 30));
    flag->Show(iso);
}
// Builds the rows in three steps: collect the pairs of name and code, sort them by name, then copy
// the prefab for each. The controller has to be a UIWindowCountryPicker, as the type comes from it
// and the picks go back to it.
void UICountryPickerView::OnOpen() {
    UIView::OnOpen();
    auto window = controller->As<UIWindowCountryPicker>();
    bool isLanguage = window->type == CountryPickerType::languageChange;
    header->SetKey(isLanguage ? "language" : "country");
    // The header is already set at this point. No rows are made for usersList, so searchArray gets
    // nothing from this call.
    if (window->type == CountryPickerType::usersList) return;
    // The name comes first in the pair because the sort compares it, while Initialize and OnPick
    // take the code first.
    List<std::pair<std::string, std::string>> choices;  // names and codes
    // Both branches keep the order of their table, so the entry at index 0 is English or
    // International. The sort below begins one place after the start, which leaves that entry on
    // top and needs a list with at least one entry. Names that compare as equal keep their table
    // order, because the sort is stable.
    if (isLanguage)
        for (auto& code : CountryArrays::availableLanguagesAbbreviations)
            choices.Add({CountryArrays::GetLanguageByISO(code), code});
    else
        for (auto& code : CountryArrays::Abbreviations) choices.Add({CountryArrays::ShownName(code), code});
    // The first one is for everybody, the others follow the player's alphabet.
    std::stable_sort(choices.begin() + 1, choices.end(), [](auto& a, auto& b) { return TextLess(a.first, b.first); });
    for (auto& [name, code] : choices) {
        // The copy goes under the parent of the prefab, so the rows land in the same container in
        // the order of the sorted list.
        Ref<UICountryObject> entry = SceneObject::CopyOf(CountryPrefab, CountryPrefab->Object()->Parent());
        // Switched on for each copy, so the prefab itself can stay hidden as a mere pattern.
        entry->Object()->SetActive(true);
        entry->Initialize(code, name);
        // Initialize has already asked for a flag by this code, but a language code is not a
        // country code: EN is not in the country table at all. The flag is therefore hidden for
        // languages.
        if (isLanguage) entry->flag->Object()->SetActive(false);
        // The handler holds the row and reads code and name at the tap, so the callback gets the
        // full name and not the shortened label.
        entry->Get<UIGameButton>()->OnClicked.Add(this, [window, entry] { window->OnPick(entry->_iso, entry->_name); });
        // Keeps the row for OnValueChange, which filters by hiding rows and does not build them
        // again.
        searchArray.Add(entry);
    }
}
// Filters the rows by the text typed so far. Nothing is removed, so a shorter text brings hidden
// rows back.
void UICountryPickerView::OnValueChange() {
    // Blanks at the ends and capitals do not matter: " LAT " becomes "lat" and fits "Latvia".
    std::string wanted = ToLower(Trim(input->Text()));
    bool found = false;
    for (auto& entry : searchArray) {
        // Looks for the text anywhere in the name, not just at its start, so "land" finds both
        // "Finland" and "Iceland". The name is the one shown to the player, which means that
        // translated countries are found by their translation.
        bool fits = Contains(ToLower(entry->_name), wanted);
        entry->Object()->SetActive(fits);
        // The loop goes on after the first hit, because the later rows still have to be shown or
        // hidden.
        found |= fits;
    }
    // With no rows, as for usersList, found stays false and the notice appears on any change of
    // the text.
    nothingFound->SetActive(!found);
}

// ---- A field with a country ----------------------------------------------------------------------------------------

void UILocationBrowser::Show(const std::string& iso) {
    // An unknown code leaves the earlier value in place. With Value at "LV", a call with "XX"
    // finds no name, and the field goes on showing Latvia and its flag.
    if (!CountryArrays::GetNameByISO(iso).empty()) Value = iso;
    // Worked out from Value and not from the argument, so name, text and flag agree even when the
    // code was refused.
    selectedName = CountryArrays::ShownName(Value);
    // Cut to 20 units, shorter than the 30 in the picker's rows, while selectedName keeps the full
    // name.
    text->SetText(Cut16(selectedName, 0, 20));
    flag->Show(Value);
}
// The name from the picker is not needed, because Show works it out again from the code. Show runs
// first, so that a listener in OnPicked finds Value and selectedName already up to date. Without a
// listener the field just changes what it shows.
void UILocationBrowser::OnPickCallback(const std::string& iso, const std::string&) {
    Show(iso);
    if (OnPicked) OnPicked(iso);
}
// The callback is set before Init, since Init opens the window. The window is fetched anew for
// each use, and setting the callback here makes sure that the pick comes to this field and not to
// the one that browsed before.
void UILocationBrowser::OnBrowse() {
    GameUI::GetWindow<UIWindowCountryPicker>()
        ->SetCallback(Bound(this, &UILocationBrowser::OnPickCallback))
        ->Init(CountryPickerType::locationChange);
}
