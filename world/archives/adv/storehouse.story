# The first visit to Gou's storehouse.
bg storehouse
music calm
reverb Stoneroom
enter gou at=180 time=0 &
fade in
sound steps
enter hina at=-180
hina startled: ひろい。<wait=0.5>……なんにもない。 | It's huge.<wait=0.5> …And there's nothing in it.
gou: 箱をしまう蔵だ。\nあけたあとの、からの箱を。 | It's for boxes. The empty ones, after they're opened.
hina calm: 中身じゃなくて？ | Not for what was in them?
gou closed: 中身は、みんながよろこぶ。\n箱は、ずっと待っていたのにな。 | Everybody is glad of what's inside. But it was the box that did the waiting.
hina glad: ……見つけたら、持ってくる。\nふたもいっしょに。 | …I'll bring any I find. With their lids.
reverb Off
fade out
