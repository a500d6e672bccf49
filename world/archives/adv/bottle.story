# The second bottle on the shore.
bg shore
music calm
enter ren at=-180 time=0 &
fade in
voice found
ren startled: また、びんだ。 | Another bottle.
enter mio at=180
sound paper
: 「一本めをひろったかたへ。\n切手を入れわすれていませんでしたか」 | "To whoever found the first one: did I remember to put the stamps in?"
ren calm: 切手は入ってた。<wait=0.4>\n切手しか、入ってなかった。 | The stamps were in it.<wait=0.4>\nNothing else was.
mio glad: じゃあ、こっちが本文だね。 | Then this must be the letter.
clear
item
mio calm: 海って、速達がないのがなあ。 | If only the sea had an express service.
fade out
